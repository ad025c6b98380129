import {splitWords} from './bookText';
import {getOriginalWord, getSimilarWords, isKeyword} from './wordForms';

test.each([
  ['play', ['plays', 'played', 'playing'], ['plaies']],
  ['Cry', ['cries', 'cried'], []],
  ['leaf', ['leaves'], []],
  ['go', ['went', 'gone'], []],
  ['tap', ['tapped'], []],
])('the forms of %s', (word, forms, others) => {
  const found = getSimilarWords([word]);
  expect(found).toEqual(expect.arrayContaining(forms));
  others.forEach(other => expect(found).not.toContain(other));
});

test.each([
  ['play', 'She “plays” and a player was playing.', 'plays playing'],
  ['ice cream', 'I like ice cream and ice', 'ice cream'],
  ['ice-cream', 'Ice is cold and cream is sweet', 'Ice cream'],
  ['moon', 'The moon is bright, and two moons are in the pond.', 'moon moons'],
])('%s in "%s"', (keyword, sentence, marked) => {
  const parts = splitWords(keyword);
  const words = splitWords(sentence);
  const forms = getSimilarWords(parts);
  const found = words.filter((word, index) => isKeyword(index, word, forms, parts, words));
  expect(found.join(' ').replace(/[“”.]/g, '')).toBe(marked);
});

test.each([
  ['went', 'go', 'wente'],
  ['leaves', 'leave leaf leafe', 'leafes'],
  ['cries', 'cry', 'crye'],
  ['baked', 'bake bak', 'baky'],
  ['bus', 'bus', 'bu'],
])('%s comes from %s', (form, bases, other) => {
  const found = [...getOriginalWord(form)];
  expect(found).toEqual(expect.arrayContaining(bases.split(' ')));
  expect(found).not.toContain(other);
});
