import {nextCategory} from './nextCategory';

const parts = (...names: string[]) => names.map(category => ({category}));

test.each([
  ['word', parts('Word', 'Quiz'), 'quiz'],
  ['quiz', parts('Word', 'Quiz'), undefined],
  ['video', parts('Word', 'Quiz'), 'Word'],
  ['book', parts('vocabulary', 'reading'), 'reading'],
  ['book', parts('vocabulary'), undefined],
  ['word', undefined, undefined],
])('after %s', (done, all, next) => expect(nextCategory(all, done)).toBe(next));
