import {CourseSeriesId} from '@/constants/courses';
import {LessonStatus} from '@/constants/lessons';
import type {CourseRecord} from '@/models/course/courseRecords';
import {listArtUnits, listedLessons} from './listArtUnits';

const {Done, Skipped, Booked, Reset} = LessonStatus;

const HIDDEN_LESSON = 2257;
const TRIAL_PRODUCT_LESSON = 4657;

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
  ['only those of the trial product to a child who has it', true, [TRIAL_PRODUCT_LESSON, 3]],
  ['only the others to everybody else', false, [1, 3]],
])('art shows trial lessons: %s', (_, hasTrialProduct, ids) => {
  const units = course(
    [{id: HIDDEN_LESSON}, {id: 1, trial: true}],
    [{id: TRIAL_PRODUCT_LESSON, trial: true}],
    [{id: 3}],
  );
  expect(listedLessons(units, hasTrialProduct).map(({lesson}) => lesson.id)).toEqual(ids);
});

const units = course([{id: 1}], [{id: 11}, {id: 12}], [{id: 21}, {id: 22}], [{id: 31}]);

test.each([
  ['unit 1 at the beginning', {}, [], 1],
  ['the unit of a booked lesson', {}, [21], 2],
  ['the one after a finished unit, even if lessons before it were left out', {22: Skipped}, [], 3],
  ['the last one when that is finished', {31: Done}, [], 3],
  [
    'unit 1, though a later class was cancelled and a later lesson has to be learned again',
    {31: Booked, 22: Reset},
    [],
    1,
  ],
])('art units are open up to %s', (_, status, booked, open) => {
  const progress = Object.entries(status).map(([id, known]) => ({lessonId: Number(id), status: known}));
  const {maxCanClick, openLessons} = listArtUnits(listedLessons(units, false, progress), booked);
  expect([maxCanClick, openLessons.at(-1)?.unit]).toEqual([open, open]);
});
