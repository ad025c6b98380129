import {fields, integer, oneOf, optional, text} from '../fields.ts';
import {findTeacher} from '../school/teachers.ts';
import {Refusal, type Service} from '../service.ts';
import type {World} from '../world.ts';

/** Pictures of art classes, and what their teachers say. */
export default function works(service: Service, {school}: World) {
  service.get('/s/progress/paintings/room/:roomId', {}, ({child, params}) => {
    return school.works.record(child.id, Number(params.roomId)) ?? null;
  });

  const files = {
    painting: text({pattern: '^/\\w'}),
    paintingName: text({minLength: 1}),
    paintingIntro: text({pattern: '^(/\\w|$)'}),
    paintingStyle: oneOf(0, 1),
    paintingIntroDuration: integer({minimum: 0, maximum: 120_000}),
  };
  const body = fields({
    roomId: integer(),
    lessonId: integer(),
    teacherId: optional(integer()),
    courseId: integer(),
    ...files,
  });
  for (const [path, isFirst] of [
    ['room', true],
    ['rooms', false],
  ] as const)
    service.post(`/s/progress/paintings/${path}/:roomId`, {body}, ({child, params, body: sent}) => {
      const {roomId, lessonId, teacherId, courseId, ...handedIn} = sent;
      if (roomId !== Number(params.roomId)) throw new Refusal('invalid.request', 'the rooms differ');
      school.works.handIn(child.id, roomId, handedIn, isFirst);
    });

  service.get('/s/teachers/:id', {}, ({params}) => {
    const teacher = findTeacher(Number(params.id));
    if (!teacher) throw new Refusal('invalid.request', 'no such teacher');
    const {id, nickname, headerSmall} = teacher;
    return {id, nickname, headerSmall};
  });

  service.http.post<{Body: {isRefused: boolean}}>('/phone/works/review', ({body: {isRefused}}, reply) => {
    const isReviewed = isRefused ? school.works.sendBack() : school.works.review();
    return reply.code(isReviewed ? 200 : 404).send({});
  });
}
