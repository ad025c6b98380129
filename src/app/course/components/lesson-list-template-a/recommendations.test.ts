import {APP_IDS} from '@/constants/subjects';
import {cardsOf, joinLists, tabsOf} from './recommendations';

const lessons = [1, 2, 3, 4, 5].map(id => ({id}));
const cards = (ids: Parameters<typeof cardsOf>[1]) =>
  cardsOf(lessons, ids).map(card => [card.title, card.lessons.map(({id}) => id)]);

test('recommended lessons show in the order of the course, by week where the service says so', () => {
  expect(cards([4, 99, 2])).toEqual([[undefined, [2, 4]]]);
  expect(cards([[], [3, 1], [99], [5]])).toEqual([
    ['nextWeek', [1, 3]],
    ['nextWeek', [5]],
  ]);
  expect(cards([[2], []])).toEqual([['thisWeek', [2]]]);
  expect(cards([])).toEqual([]);
});

test('the lessons recommended for an old course join those for the course that has replaced it', () => {
  const tabs = tabsOf(APP_IDS.READ_SPECULATIVE);
  const lists = {weekLessons: [[1], [2, 3]], trialLessons: [4]};
  expect(joinLists(tabs, lists, {weekLessons: [[11, 1], [12], [13]], missedLessons: [14]})).toEqual({
    weekLessons: [[1, 11], [2, 3, 12], [13]],
    trialLessons: [4],
    missedLessons: [14],
  });
});
