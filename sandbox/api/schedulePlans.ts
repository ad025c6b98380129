import {fields, integer, optional, text} from '../fields.ts';
import {Refusal, type Service} from '../service.ts';

const dayMs = 24 * 3600 * 1000;
const lessonMinutes: Record<number, number> = {1: 30, 2: 25, 3: 50};

const clock = (minutes: number) =>
  `${String(Math.floor(minutes / 60)).padStart(2, '0')}:${String(minutes % 60).padStart(2, '0')}`;

/** Teachers are free in the evening, at weekends from the morning on, and never on a Tuesday. Long lessons begin less often. */
function slotsOf(date: Date, durationId: number) {
  const weekday = date.getUTCDay();
  if (weekday === 2) return [];
  const first = weekday === 0 || weekday === 6 ? 10 * 60 : 18 * 60;
  const step = lessonMinutes[durationId]! > 30 ? 60 : 30;
  const count = Math.floor((21 * 60 - first) / step);
  return Array.from({length: count}, (_, index) => clock(first + index * step));
}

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
      if (!lessonMinutes[roomDurationId]) throw new Refusal('invalid.request', 'no lesson has this length');
      const [first, last] = [Date.parse(startDate), Date.parse(endDate)];
      const count = Math.max(0, (last - first) / dayMs + 1);
      return Array.from({length: count}, (_, index) => new Date(first + index * dayMs))
        .map(date => ({day: date.toISOString().slice(0, 10), slots: slotsOf(date, roomDurationId)}))
        .filter(({slots}) => slots.length > 0);
    },
  );
}
