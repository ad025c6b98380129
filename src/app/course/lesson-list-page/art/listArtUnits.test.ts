import {CourseSeriesId} from '@/constants/courses';
import {LessonStatus} from '@/constants/lessons';
import type {CourseRecord} from '@/models/course/courseRecords';
import {listArtUnits, listedLessons} from './listArtUnits';

const {Done, Skipped, Booked, Reset} = LessonStatus;

const course = (...units: {id: number; trial?: boolean}[][]): CourseRecord => ({
  id: 171,
  name: '',
  seriesId: CourseSeriesId.Art,
  level: 1,
  chapters: units.map((lessons, id) => ({
    id,
    name: '',
    lessons: lessons.map(lesson => ({...lesson, name: '', published: true})),
  })),
});

test.each([
  ['those of the trial product to who has it', true, [4657, 3]],
  ['all others to everybody else', false, [1, 3]],
])('trial lessons: %s', (_, hasTrialProduct, ids) => {
  const units = course([{id: 2257}, {id: 1, trial: true}], [{id: 4657, trial: true}], [{id: 3}]);
  expect(listedLessons(units, hasTrialProduct).map(({lesson}) => lesson.id)).toEqual(ids);
});

const units = course([{id: 1}], [{id: 11}, {id: 12}], [{id: 21}, {id: 22}], [{id: 31}]);

test.each([
  ['the first two at the beginning', {}, [], 1],
  ['the unit of a booked lesson', {}, [21], 2],
  ['the next one behind a finished unit, whatever was left out before', {22: Skipped}, [], 3],
  ['no more than there are', {31: Done}, [], 3],
  ['a class that was cancelled opens nothing, nor does a lesson to learn again', {31: Booked, 22: Reset}, [], 1],
])('art units open: %s', (_, status, booked, open) => {
  const progress = Object.entries(status).map(([id, known]) => ({lessonId: Number(id), status: known}));
  const {maxCanClick, openLessons} = listArtUnits(listedLessons(units, false, progress), booked);
  expect([maxCanClick, openLessons.at(-1)?.unit]).toEqual([open, open]);
});
