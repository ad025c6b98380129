import {CourseSeriesId} from '@/constants/courses';
import {LessonStatus} from '@/constants/lessons';
import type {CourseRecord, UserCourseRecord} from './courseRecords';
import {getBookCurrentCourse, getCurrentCourse, getLessonsWithStatus, withoutStarterLevel} from './courseRules';

const {Base, Reach, ReadBook1v1} = CourseSeriesId;

const course = (id: number, level: number, more: Partial<UserCourseRecord> = {}): UserCourseRecord => ({
  id,
  level,
  name: '',
  seriesId: Base,
  published: true,
  ...more,
});
const active = {active: true, enabled: true};
const catalogue: CourseRecord[] = [course(90, 5, {seriesId: Reach}), course(91, 3), course(92, 1)];

test.each<[string, UserCourseRecord[], boolean, number | undefined]>([
  ['the last active course, whatever its level', [course(1, 5, active), course(2, 3, active), course(3, 9)], false, 2],
  [
    'the last course that the child may learn, if none is active',
    [course(1, 5, {enabled: true}), course(2, 3, {enabled: true})],
    false,
    2,
  ],
  ['no course of another series', [course(1, 5, {...active, seriesId: Reach})], false, undefined],
  [
    'the first of the catalogue, if that is allowed and the child may learn none of its own courses',
    [course(1, 5)],
    true,
    91,
  ],
])('a series opens with %s', (_, courses, defaultEnabled, id) =>
  expect(getCurrentCourse(courses, Base, defaultEnabled, catalogue)?.id).toBe(id),
);

const book = (id: number, level: number, more?: Partial<UserCourseRecord>) =>
  course(id, level, {seriesId: ReadBook1v1, ...more});

test.each<[string, UserCourseRecord[], number]>([
  ['the highest active level', [book(1, 5, active), book(2, 3, active)], 1],
  [
    'the lowest of the catalogue rather than a starter level or an unpublished one',
    [book(1, -1, active), book(2, 9, {...active, published: false})],
    7,
  ],
])('reading books open with %s', (_, courses, id) =>
  expect(getBookCurrentCourse(courses, ReadBook1v1, true, [book(8, 4), book(7, 2), book(6, -1)])?.id).toBe(id),
);

test.each<[string, UserCourseRecord, UserCourseRecord[], number]>([
  ['begins with level 1 of their courses', course(1, -1), [course(4, 1, {seriesId: Reach}), course(5, 1)], 5],
  ['begins with level 1 of the catalogue if they have none', course(1, -1), [], 92],
  ['stays at any other level', course(3, 2), [course(5, 1)], 3],
])('a one-to-one learner %s', (_, current, courses, id) =>
  expect(withoutStarterLevel(current, courses, [course(80, 1, {seriesId: Reach}), ...catalogue])?.id).toBe(id),
);

test('a lesson that the progress does not name has no status', () => {
  const progress = [{lessonId: 2, status: LessonStatus.Done}, {lessonId: 3}];
  expect(getLessonsWithStatus([{id: 1}, {id: 2}, {id: 3}], progress).map(({status}) => status)).toEqual([
    LessonStatus.None,
    LessonStatus.Done,
    LessonStatus.None,
  ]);
});
