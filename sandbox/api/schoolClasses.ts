import {localTeacher, schoolClassesOf} from '../school/schoolClasses.ts';
import {Refusal, type Service} from '../service.ts';

/** Classes at a school of the child's town. */
export default function schoolClasses(service: Service) {
  service.get('/s/localSchool/klasses/me', {}, ({child}) => schoolClassesOf(child.id));
  service.get('/s/localTeacher/:id', {}, ({params}) => {
    const teacher = localTeacher(Number(params.id));
    if (!teacher) throw new Refusal('not.found', 'there is no such teacher', 404);
    return teacher;
  });
}
