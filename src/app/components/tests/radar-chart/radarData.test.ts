import {TestCategoryType} from '@/constants/tests';
import {setLanguage} from '@/localization/language';
import {fitLabels, makeAxes, radiusOf, summaryToRadarDataFormatter, type Ring} from './radarData';

const {Listening, Grammar, Vocabulary, Reading, Pronunciation} = TestCategoryType;
const summary = {
  [Pronunciation]: 80,
  [Listening]: 72.9,
  [Reading]: 60,
  [Grammar]: null as unknown as number,
  [Vocabulary]: 90,
  overall: 87.6,
};

test.each([
  ['en', ['Pronunciation', 'Vocabulary', 'Listening', 'Reading', 'Grammar']],
  ['zh', ['发音', '阅读', '词汇', '语法', '听力']],
])('in %s the longest name comes first, and the last of equal ones', async (language, names) => {
  await setLanguage(language);
  const axes = makeAxes(summaryToRadarDataFormatter(summary).children);
  expect(axes.map(({name}) => name)).toEqual(names);
  expect(axes.map(({angle}) => angle)).toEqual([36, 108, 180, 252, 324]);
});

test('scores are whole numbers, and an empty one counts as 0', () => {
  const {overall, children} = summaryToRadarDataFormatter(summary);
  expect([overall, children?.map(({value}) => value)]).toEqual([87.6, [72, 0, 90, 60, 80]]);
  expect(summaryToRadarDataFormatter(undefined).children).toEqual([]);
});

test('four axes stand straight', () => {
  const items = ['a', 'b', 'c', 'd'].map(name => ({name, value: 1}));
  expect(makeAxes(items).map(({angle}) => angle)).toEqual([0, 90, 180, 270]);
});

const cut: Ring[] = [
  [0, 0.2, 1],
  [0.99, 1, 1],
];
test.each([
  [0, undefined, 5 / 12],
  [30, undefined, 0.5917],
  [60, undefined, 23 / 30],
  [90, undefined, 0.9417],
  [100, undefined, 1],
  [100, cut, 1],
  [-5, undefined, 5 / 12],
])('a score of %d lies at its part of the radius', (score, rings, radius) =>
  expect(radiusOf(score, rings)).toBeCloseTo(radius, 4),
);

test.each([
  ['names that fit keep their size', 60, 1, 100],
  ['a longer one makes all smaller', 75, 0.9333, 100],
  ['beyond that the chart makes room', 98, 0.8571, 86],
])('%s', (_, width, scale, radius) => {
  const labels = [0, 90, 180].map(angle => ({angle, width: angle === 90 ? width : 200}));
  const fit = fitLabels({radius: 100, gap: 10, room: 180, labels});
  expect(fit.scale).toBeCloseTo(scale, 4);
  expect(fit.radius).toBeCloseTo(radius, 4);
});
