import {fields, integer, oneOf, optional} from '../fields.ts';
import {findLesson} from '../school/catalogue.ts';
import {lessonRooms, replaysOf} from '../school/replays.ts';
import {Refusal, type Service} from '../service.ts';
import type {World} from '../world.ts';

/** What the page of a lesson shows beside the child's progress. */
export default function lessons(service: Service, {school}: World) {
  service.get('/courses/lessons/:id', {query: fields({noCache: optional(oneOf(0, 1))})}, ({params}) => {
    const lesson = findLesson(Number(params.id));
    if (!lesson) throw new Refusal('course.lesson.not.match');
    return lesson;
  });
  service.get('/s/appointments/reviews', {query: fields({lessonId: integer()})}, ({query, child}) =>
    replaysOf(school.bookings, child.id, query.lessonId),
  );
  const place = fields({courseId: optional(integer()), lessonId: optional(integer())});
  service.get('/s/roomRecords/lessonRooms', {query: place}, ({query}) => lessonRooms(query));
}
