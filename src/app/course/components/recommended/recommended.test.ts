import {renderHook} from '@testing-library/react';
import {serve} from '@test/serve';
import {CourseSeriesId} from '@/constants/courses';
import {APP_IDS} from '@/constants/subjects';
import {chain} from '@/localization/catalogue';
import {firstTab, lessonsOfTab, recommendTabs} from './recommendTabs';
import {withSideTabs} from './sideTabs';
import {useRecommendTab} from './useRecommendTab';

const {Puzzle, Thinking, Art} = CourseSeriesId;

test.each([
  ['the newest math has special practice', APP_IDS.MATH, Puzzle, 2, ['thisMonth', 'missed', 'specialPractice']],
  ['older math has no special practice', APP_IDS.MATH, Puzzle, 1, ['thisMonth', 'missed']],
  ['another series of math has no special practice', APP_IDS.MATH, Thinking, 2, ['thisMonth', 'missed']],
  ['art has trial lessons', APP_IDS.ART, Art, 2, ['thisMonth', 'trial', 'missed']],
])('%s', (_, appId, seriesId, version, names) =>
  expect(recommendTabs({appId, seriesId, version, activity: undefined}).map(({name}) => name)).toEqual(names),
);

test('a page opens with the first tab that has lessons, and lists these in the order of the course', () => {
  const tabs = recommendTabs({appId: APP_IDS.MATH, seriesId: Puzzle, activity: 'summer'});
  const lists = {thisMonthLessons: [], missedLessons: [7, 5, 99]};
  serve({'GET /schedules/seats': []});
  const options = {tabs, lists, appId: APP_IDS.MATH, isLoaded: true};
  expect(renderHook(() => useRecommendTab(options)).result.current.tab.type).toBe('missedLessons');
  expect(firstTab(tabs, {})).toBe('activityCourse');
  expect(lessonsOfTab([{id: 5}, {id: 6}, {id: 7}], tabs[2], lists)).toEqual([{id: 5}, {id: 7}]);
});

const lessons = (count: number, more: (index: number) => object) =>
  Array.from({length: count}, (_, id) => ({id, name: '', ...more(id)}));

test('trial lessons of art stand before its months, which have four lessons each', () => {
  const {tabs, rows} = withSideTabs(
    lessons(9, index => ({trial: index === 0})),
    chain.lessonLists,
  );
  expect(tabs.map(({index}) => index)).toEqual([0, 1, 2]);
  expect(rows.map(({unit}) => unit)).toEqual([0, 1, 1, 1, 1, 2, 2, 2, 2]);
});

test('two kinds of puzzles share a tab', () => {
  const {tabs, rows} = withSideTabs(
    lessons(3, index => ({puzzleType: String(index + 1)})),
    chain.lessonLists,
    'puzzleType',
  );
  expect(tabs.map(({title}) => title)).toEqual(['1-2', '3-4']);
  expect(rows.map(({unit}) => unit)).toEqual([0, 0, 1]);
});
