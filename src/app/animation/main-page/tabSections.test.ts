import {AnimationType} from '@/constants/animation';
import type {AnimationSectionRecord} from '@/models/animation/animationRecords';
import {tabSections} from './tabSections';

const section = (nameEn: string, courses: number[], more: Partial<AnimationSectionRecord> = {}) => ({
  name: '',
  nameEn,
  listData: courses.map(courseId => ({courseId, type: AnimationType.Video, name: '', nameEn: ''})),
  ...more,
});
const main = [
  section('English', [1, 2], {appId: 0}),
  section('Free', [], {isFree: true}),
  section('Thinking', [3], {appId: 3}),
];
const others = [
  section('More thinking', [4, 5], {appId: 3, buyVisible: true}),
  section('More English', [6], {appId: 0, buyVisible: true}),
  section('For all', [7], {appId: 0}),
  section('Books', [8, 9], {buyVisible: true}),
];

test.each([
  ['nothing', [], ['Free', 'For all 7']],
  ['English and a book', [2, 9], ['English 1 2', 'Free', 'Books 9', 'For all 7']],
  ['thinking of both files', [3, 5], ['Free', 'Thinking 3', 'More thinking 5', 'For all 7']],
])('a child who has %s', (_, courses, shown) => {
  const textbooks = [{courseId: 1, status: 1}, ...courses.map(courseId => ({courseId, status: 0}))];
  const titles = tabSections(main, others, textbooks).map(({nameEn, listData}) =>
    [nameEn, ...listData.map(({courseId}) => courseId)].join(' '),
  );
  expect(titles).toEqual(shown);
});
