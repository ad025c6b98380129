import {fields, integer, oneOf} from '../fields.ts';
import {adviceRecord} from '../school/advice.ts';
import {findLesson} from '../school/catalogue.ts';
import {Refusal, type Service} from '../service.ts';
import type {World} from '../world.ts';

/** What the child has reached in each lesson. */
export default function lessonProgress(service: Service, {school}: World) {
  service.get(
    '/s/progress/courses/:courseId/lessons/:lessonId',
    {query: fields({withHomework: oneOf(0, 1)})},
    ({params, query, child}) => {
      const lesson = findLesson(Number(params.lessonId));
      if (lesson?.chapter.course.id !== Number(params.courseId)) throw new Refusal('course.lesson.not.match');
      const {homework, testSummary, ...progress} = school.progress.ofLesson(child.id, lesson.id);
      const advice = adviceRecord(lesson.chapter.course.id, school.progress.adviceOf(child.id, lesson.id));
      return {
        ...progress,
        testSummary: testSummary && {...testSummary, ...advice},
        ...(query.withHomework && {homework}),
      };
    },
  );
  service.get('/s/progress/courses', {}, ({child}) => school.progress.courses(child.id));
  service.get('/s/progress/courses/:courseId', {}, ({params, child}) =>
    school.progress.ofCourse(child.id, Number(params.courseId)),
  );
  service.post('/s/progress/courses/:courseId/skip', {}, ({params, child}) => {
    school.progress.skipCourse(child.id, Number(params.courseId));
  });
  service.get(
    '/s/schedules/available/lessons',
    {query: fields({courseId: integer(), type: oneOf('week', 'month')})},
    ({query, child}) => school.schedules.recommended(child.id, query.courseId, query.type),
  );
  service.get('/s/lessons/:id/studentWorkReview/latest', {}, ({params, child}) =>
    school.works.latestOf(child.id, Number(params.id)),
  );
}
