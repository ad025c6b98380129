import {fields, integer, oneOf, optional, text} from '../fields.ts';
import {DAY, timeOfDate} from '../school/timetable.ts';
import type {Service} from '../service.ts';
import type {World} from '../world.ts';

/** What can be booked, and on which days. */
export default function schedules(service: Service, {school}: World) {
  const date = text({format: 'date'});
  const query = fields({
    date,
    endDate: optional(date),
    roomTypeId: integer(),
    businessEntityId: integer(),
    locationId: integer(),
    studentLocationId: optional(integer()),
    durationId: optional(integer()),
    vacation: optional(integer()),
  });
  service.get('/s/lessons/:id/schedules', {query}, ({query: wish, params}) =>
    school.schedules
      .ofLesson({
        lessonId: Number(params.id),
        from: timeOfDate(wish.date),
        to: timeOfDate(wish.endDate ?? wish.date) + DAY,
        roomType: wish.roomTypeId,
        entity: wish.businessEntityId,
        duration: wish.durationId,
      })
      .map(school.schedules.record),
  );

  const seats = fields({
    lessonIds: text({pattern: '^\\d+(,\\d+)*$'}),
    isTomorrow: oneOf(0, 1),
    businessEntityId: integer(),
    locationId: integer(),
    includeRoomTypes: text(),
    datetime: integer(),
    appIds: integer(),
    appId: integer(),
    studentLocationId: optional(integer()),
    limitedByPlan: oneOf(0, 1),
    vacation: optional(integer()),
  });
  service.get('/s/schedules/seats', {query: seats}, ({query: {lessonIds, datetime, isTomorrow, businessEntityId}}) =>
    school.schedules.seats(lessonIds.split(',').map(Number), datetime + isTomorrow * DAY, {entity: businessEntityId}),
  );

  const lesson = fields({lessonId: integer(), businessEntityId: integer()});
  service.get('/s/schedules/available/period', {query: lesson}, () => school.schedules.period());
  service.get('/s/schedules/holidays', {}, () => school.schedules.holidays());
}
