import {fields, oneOf, optional, text} from '../fields.ts';
import {coursesOf, findCourse} from '../school/catalogue.ts';
import {Refusal, type Service} from '../service.ts';

/** The catalogue, the same for everybody. */
export default function courses(service: Service) {
  service.get('/courses', {query: fields({businessType: optional(text())})}, ({query}) =>
    coursesOf(query.businessType),
  );
  service.get('/courses/:id', {query: fields({noCache: oneOf(0, 1)})}, ({params}) => {
    const course = findCourse(Number(params.id));
    if (!course) throw new Refusal('course.id.not.found.in.cache');
    return course;
  });
}
