import {findCourse} from '../school/catalogue.ts';
import {SUBJECTS} from '../school/subjects.ts';
import type {Service} from '../service.ts';
import type {World} from '../world.ts';

/** The course that a child begins with in each version of a subject. */
const FIRST_COURSES: Record<number, number[] | undefined> = {
  [SUBJECTS.art.appId]: [171, 171],
  [SUBJECTS.thinking.appId]: [197, 274, 274],
};

/** Moves the child who signed in last to another version of art or thinking, as the phone frame asks. */
export default function subjectVersions(service: Service, world: World) {
  service.http.post<{Params: {appId: string; version: string}}>(
    '/phone/subject-version/:appId/:version',
    ({params}, reply) => {
      const [appId, version] = [Number(params.appId), Number(params.version)];
      const courseId = FIRST_COURSES[appId]?.[version];
      const child = world.sessions.at(-1)?.child;
      if (!child || courseId === undefined) return reply.code(404).send();
      child.userApps[appId] = {...(child.userApps[appId] ?? {level: 1}), version};
      const {school} = world;
      const {seriesId} = findCourse(courseId)!;
      if (!school.progress.courses(child.id).some(course => course.seriesId === seriesId))
        school.progress.enrol(child.id, {courseId, enabled: true, active: true});
      return {};
    },
  );
}
