import {fields, integer} from '../fields.ts';
import {findLesson} from '../school/catalogue.ts';
import {advancedReviewOf, diamondsIn, reviewOf, wordRates} from '../school/reports.ts';
import {Refusal, type Service} from '../service.ts';
import type {World} from '../world.ts';

/** What the reports of classes show. */
export default function classReports(service: Service, {school}: World) {
  service.get('/s/rooms/:id/review', {}, ({params, child, account}) => {
    const booking = school.bookings.finished(child.id).find(({slot}) => slot.id === Number(params.id));
    const review = booking && reviewOf(booking, child, account);
    return review && {review};
  });
  service.get('/s/inclass/reviews/reach/rooms/:id', {}, ({params, child, account}) => {
    const booking = school.bookings.finished(child.id).find(({slot}) => slot.id === Number(params.id));
    return booking && advancedReviewOf(booking, child, account);
  });
  service.get(
    '/s/schools/lessons/minutes',
    {query: fields({beginAt: integer(), appId: integer(), appIds: integer()})},
    ({query, child}) => ({minutes: school.studyMinutes(child.id, query.appId, query.beginAt)}),
  );
  service.get('/s/tcoins/coins/executionForce', {query: fields({lessonTime: integer()})}, ({query, child}) => {
    const classes = school.bookings.finished(child.id).filter(({slot}) => slot.endAt <= query.lessonTime);
    return {coinSum: classes.length * 10, level: Math.min(5, Math.floor(classes.length / 10))};
  });
  service.get('/s/diamonds/rooms/:id', {}, ({params}) => ({diamonds: diamondsIn(Number(params.id))}));
  service.get('/s/progress/courses/:courseId/lessons/:lessonId/tests/vocabulary', {}, ({params}) => {
    const lesson = findLesson(Number(params.lessonId));
    if (lesson?.chapter.course.id !== Number(params.courseId)) throw new Refusal('course.lesson.not.match');
    return wordRates(lesson);
  });
}
