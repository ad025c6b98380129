import {deletePrefix, makeRequestId} from './chatMessages';

test.each([
  ['@Mandy: Hello!', 'Hello!'],
  ['@one: two: three: four', 'four'],
  [' Mind the time: 18:30 ', 'Mind the time: 18:30'],
  ['@Mandy: Hello!\nSee you: tomorrow', 'Hello!\nSee you: tomorrow'],
])('%j reads %j', (text, read) => expect(deletePrefix(text)).toBe(read));

test('ids have the form that the service expects', () =>
  expect(makeRequestId()).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{8}$/));
