import {APP_IDS} from '@/constants/subjects';
import {showPlacementResult} from './subjects';

afterEach(() => jest.useRealTimers());

test.each([
  ['a child of two is too young for the English test', APP_IDS.ENGLISH, false, '2024-02-01', false, true],
  ['any age may answer the survey', APP_IDS.ENGLISH, false, '2024-02-01', true, false],
  ['art has no test, so its survey decides', APP_IDS.ART, false, '2024-02-01', false, false],
  ['whoever has a result needs none', APP_IDS.ENGLISH, true, '2024-02-01', false, false],
  ['a child without a birthday has no age', APP_IDS.ENGLISH, false, undefined, false, false],
])('%s', (_, subject, hasResult, birthday, isSurvey, isShown) => {
  jest.useFakeTimers({now: new Date('2026-03-05T08:00')});
  expect(showPlacementResult(subject, hasResult, birthday, isSurvey)).toBe(isShown);
});
