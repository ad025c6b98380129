import {fields, integer, optional, text} from '../fields.ts';
import {MINUTES} from '../school/subjects.ts';
import {startsOn} from '../school/timetable.ts';
import {Refusal, type Service} from '../service.ts';

const dayMs = 24 * 3600 * 1000;
const clock = (minutes: number) =>
  `${String(Math.floor(minutes / 60)).padStart(2, '0')}:${String(minutes % 60).padStart(2, '0')}`;

/** On which days and at what times classes begin, whoever teaches them. */
export default function schedulePlans(service: Service) {
  const day = text({format: 'date'});
  service.get(
    '/s/schedules/plans',
    {
      query: fields({
        startDate: day,
        endDate: day,
        businessEntityId: optional(integer()),
        roomTypeV2Id: integer(),
        roomDurationId: integer(),
        studentLocationId: integer(),
      }),
    },
    ({query}) => {
      const {startDate, endDate, roomDurationId} = query;
      if (!MINUTES[roomDurationId]) throw new Refusal('invalid.request', 'no lesson has this length');
      const [first, last] = [Date.parse(startDate), Date.parse(endDate)];
      const count = Math.max(0, (last - first) / dayMs + 1);
      return Array.from({length: count}, (_, index) => new Date(first + index * dayMs))
        .map(date => ({
          day: date.toISOString().slice(0, 10),
          slots: startsOn(date.getUTCDay(), roomDurationId).map(clock),
        }))
        .filter(({slots}) => slots.length > 0);
    },
  );
}
