import {subjectOfCourse} from '../school/catalogue.ts';
import {subjectOf} from '../school/subjects.ts';
import type {Service} from '../service.ts';
import type {World} from '../world.ts';

/** The subjects that the child has ever taken up, also those whose lessons wait for its level. */
export default function visibleSubjects(service: Service, {school}: World) {
  service.get('/s/my/products/app', {}, ({child}) => {
    const courses = school.progress.enrolmentsOf(child.id);
    const begun = courses.map(({courseId}) => subjectOf(subjectOfCourse(courseId)).appId);
    return [...new Set([...Object.keys(child.userApps).map(Number), ...begun])];
  });
}
