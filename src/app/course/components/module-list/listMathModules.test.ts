import {CourseSeriesId} from '@/constants/courses';
import {listModules} from './listMathModules';

/** The module of each lesson, by its place among the tabs. */
function unitsOf(...modules: (string | undefined)[]) {
  const lessons = modules.map((moduleType, id) => ({id, name: '', published: true, moduleType}));
  const chapters = [{id: 1, name: '', lessons: [{id: 99, name: '', published: false}, ...lessons]}];
  const {rows} = listModules({id: 197, name: '', seriesId: CourseSeriesId.Thinking, level: 1, chapters}, []);
  expect(rows.map(({number}) => number)).toEqual(lessons.map((_, index) => index + 1));
  return rows.map(({unit}) => unit);
}

test.each([
  ['numbers come first, names as they stand in the course', ['b', '2', 'a', '1', '10'], [3, 1, 4, 0, 2]],
  ['four lessons without a module make up one', Array(10).fill(undefined), [0, 0, 0, 0, 1, 1, 1, 1, 2, 2]],
  [
    'a lesson with a blank module name joins those without one, but does not count among the four',
    ['', '', ' ', '', '', ''],
    [0, 0, 0, 0, 0, 1],
  ],
  ['names that are also properties of every object', ['toString', '__proto__', 'toString'], [0, 1, 0]],
])('%s', (_, modules, units) => expect(unitsOf(...modules)).toEqual(units));
