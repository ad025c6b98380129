import {fields, oneOf} from '../fields.ts';
import {placementStep} from '../school/placementTest.ts';
import type {Service} from '../service.ts';

/** The English test that follows the child's answers. */
export default function placementTest(service: Service) {
  const query = fields({allCorrect: oneOf(0, 1), noCache: oneOf(0)});
  service.get('/courses/international/survey/:id', {query}, ({params, query: {allCorrect}}) =>
    placementStep(Number(params.id), allCorrect === 1),
  );
}
