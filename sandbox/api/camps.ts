import {fields, integer, optional} from '../fields.ts';
import {campsOf, membershipOf, plansOf, takeCampLesson, timelineOf} from '../school/camps.ts';
import type {Service} from '../service.ts';
import type {World} from '../world.ts';

const camp = {campId: optional(integer({minimum: 1})), courseId: optional(integer({minimum: 1}))};

/** Reading camps. */
export default function camps(service: Service, {school}: World) {
  service.get('/s/camps/my', {}, ({child}) => ({result: campsOf(child.id)}));
  service.get('/s/memberships', {query: fields({appId: integer()})}, ({child}) => membershipOf(child, school.credits));
  service.get('/s/receptions/v2/plans', {query: fields(camp)}, ({query, child}) => plansOf(school, child, query));
  service.get('/s/receptions/v2/timelines', {query: fields(camp)}, ({query, child}) =>
    timelineOf(school, child, query),
  );
  service.post('/s/receptions/v2/appointments', {body: fields({...camp, lessonId: integer()})}, call =>
    takeCampLesson(school, call, call.body),
  );
}
