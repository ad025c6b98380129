import {fields, integer, number, oneOf, pageFields, pageOf, text} from '../fields.ts';
import {lessonsOf} from '../school/catalogue.ts';
import {isFinished} from '../school/progress.ts';
import type {Service} from '../service.ts';
import type {World} from '../world.ts';

const LESSONS_ADVISED = 3;

/** What the child is asked to do, with the coins for it, and the courses that suit it. */
export default function tasks(service: Service, {school}: World) {
  const query = fields({...pageFields, status: oneOf(1), appId: oneOf(-1)});
  service.get('/s/tasks/studentTasks', {query}, ({child, query: asked}) =>
    pageOf(school.tasks.records(child.id), asked),
  );
  service.post('/s/tasks/studentTasks/:id/getBonus', {}, ({child, params}) =>
    school.tasks.collect(child.id, Number(params.id)),
  );
  const review = fields({lessonId: integer(), appId: integer(), courseId: integer(), studentId: integer()});
  service.post('/s/tasks/keyPointReviewed', {body: review}, ({child, body}) =>
    school.tasks.note(child.id, 'keyPoints', body.lessonId),
  );
  service.post('/s/progress/paintings/room/:roomId/read', {}, ({child, params}) =>
    school.tasks.note(child.id, 'comment', Number(params.roomId)),
  );
  service.post('/s/user/videos', {body: fields({video: text(), watchingTime: number({minimum: 0})})}, () => undefined);

  service.get('/s/recommendation/lessons', {}, ({child}) =>
    school.progress
      .courses(child.id)
      .filter(({active}) => active)
      .map(({id, level, seriesId, name, nameEn}) => ({
        ...{id, level, seriesId, name, nameEn},
        recommendLessons: lessonsOf(id)
          .filter(lesson => lesson.published && !isFinished(school.progress.ofLesson(child.id, lesson.id).status))
          .slice(0, LESSONS_ADVISED)
          .map(({id: lessonId, name: lessonName, trial, logoUri, description, descriptionCN}) => ({
            ...{id: lessonId, name: lessonName, trial, logoUri, description, descriptionCN},
          })),
      })),
  );
}
