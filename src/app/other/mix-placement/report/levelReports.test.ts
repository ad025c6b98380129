import {setCountryByKey} from '@/constants/countries';
import {APP_IDS} from '@/constants/subjects';
import {setLanguage} from '@/localization/language';
import {reportOf} from './levelReports';

const {ENGLISH, ART, MATH, MATH_K12, READ_SPECULATIVE, READ_TRAINING_CAMP} = APP_IDS;

beforeAll(() => setLanguage('en'));

test.each([
  ['a level abroad', 'US', ENGLISH, 3, false, 'General English L3', 12, 'L3'],
  ['a level where Chinese is spoken', 'HK', ENGLISH, 3, false, 'General English L3', 13, 'L3'],
  ['picture books abroad', 'US', READ_TRAINING_CAMP, 2, false, 'English pic books L2', 6, 'L2'],
  ['a starter', 'US', ENGLISH, -1, false, 'General English Starter', 13, 'Starter'],
  ['a starter course before the first level', 'US', ENGLISH, 1, true, 'General English L1', 13, 'Starter'],
  ['no level yet', 'CN', MATH, undefined, false, 'Puzzle Level 1', 6, 'L1'],
  ['a level below the first', 'CN', ART, 0, false, 'Art Level 1', 5, 'L1'],
  ['a level above the last', 'CN', MATH_K12, 13, false, '小学数学六年级下', 12, '六年级下'],
])('%s', (_, country, appId, level, hasStarterCourse, course, columnCount, mark) => {
  setCountryByKey(country);
  const {chart, ...texts} = reportOf(appId, level, hasStarterCourse);
  const {columnTitles, markedColumn, markTitle = columnTitles[markedColumn]} = chart;
  expect([texts.course, columnTitles.length, markTitle]).toEqual([course, columnCount, mark]);
});

test('what a child can do belongs to its level', () => {
  const firstPoint = (appId: APP_IDS, level: number) => reportOf(appId, level).points?.[0];
  expect(firstPoint(ENGLISH, 12)).not.toBe(firstPoint(ENGLISH, 11));
  expect(firstPoint(ENGLISH, -1)).toBeDefined();
  expect(firstPoint(MATH_K12, 12)).toBe(firstPoint(MATH_K12, 8));
  expect(firstPoint(READ_SPECULATIVE, 6)).toBeUndefined();
});
