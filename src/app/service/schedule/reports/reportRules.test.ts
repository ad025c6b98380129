import {skillsText} from './components/skillComments';
import {reachScores} from './reachScores';
import {courseAndLesson, piecesTitle} from './reportTitles';
import {starsOfRate} from './starsOfRate';

test('words have stars for how well they were said', () => {
  const rates = [undefined, NaN, -1, 0, 0.0001, 0.333, 0.334, 0.667, 0.668, 1];
  expect(rates.map(starsOfRate)).toEqual([0, 0, 1, 0, 1, 1, 2, 2, 3, 3]);
});

test.each([
  ['none', undefined, ''],
  ['without a name', [{}, {scoreName: ''}], ''],
  ['one', [{}, {scoreName: 'Waltz'}], 'Waltz'],
  ['three', [{scoreName: 'Waltz'}, {}, {scoreName: 'March'}, {scoreName: 'Song'}], 'Waltz\nMarch...'],
])('pieces in the title: %s', (_, scores, title) => expect(piecesTitle(scores)).toBe(title));

test('only a lesson whose name is a number is called "Lesson"', () =>
  expect([courseAndLesson('Reach 3', '5'), courseAndLesson('Reach 3', 'At sea')]).toEqual([
    'Reach 3 - Lesson5',
    'Reach 3 - At sea',
  ]));

test('a rating is the mean of its points, and 0 without any', () => {
  const points = [3, '2', 1].map(v => ({point: '', v}));
  const score = [{title: 'Reading', evaluation: points}, {title: 'Writing', evaluation: []}, {title: 'Speaking'}];
  expect(reachScores(score).map(({value}) => value)).toEqual([66, 0, 0]);
});

test('a copied comment names all four skills', () =>
  expect(skillsText({pronunciation: '', notes: 'Read page 6.'})).toBe(
    'Pronunciation :\n\n    \nGrammar/Sentence Patterns :\n\n    \nVocabulary :\n\n    \nNotes :\nRead page 6.',
  ));
