import {fields, optional, text} from '../fields.ts';
import {localTeacher, schoolClassesOf, schoolTimetable} from '../school/schoolClasses.ts';
import {DAY, timeOfDate} from '../school/timetable.ts';
import {Refusal, type Service} from '../service.ts';

/** Classes at a school of the child's town. */
export default function schoolClasses(service: Service) {
  service.get('/s/localSchool/klasses/me', {}, ({child}) => schoolClassesOf(child.id));
  const days = fields({fromDate: optional(text({format: 'date'})), toDate: optional(text({format: 'date'}))});
  service.get('/s/localSchool/klasses/:id/klassProgresses', {query: days}, ({params, query}) => {
    const from = query.fromDate ? timeOfDate(query.fromDate) : 0;
    const to = query.toDate ? timeOfDate(query.toDate) + DAY : Infinity;
    return schoolTimetable(Number(params.id)).filter(({beginAt}) => beginAt >= from && beginAt < to);
  });
  service.get('/s/localTeacher/:id', {}, ({params}) => {
    const teacher = localTeacher(Number(params.id));
    if (!teacher) throw new Refusal('not.found', 'there is no such teacher', 404);
    return teacher;
  });
}
