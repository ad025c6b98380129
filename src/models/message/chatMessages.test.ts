import {CHAT_TYPES} from '@/constants/chat';
import {deletePrefix, formatSendMessage, makeRequestId} from './chatMessages';

test.each([
  ['@Mandy: Hello!', 'Hello!'],
  ['@one: two: three: four', 'four'],
  [' Mind the time: 18:30 ', 'Mind the time: 18:30'],
  ['@Mandy: Hello!\nSee you: tomorrow', 'Hello!\nSee you: tomorrow'],
])('%j reads %j', (text, read) => expect(deletePrefix(text)).toBe(read));

test('ids have the form that the service expects', () =>
  expect(makeRequestId()).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{8}$/));

test('a parent sends a text as it is, and a picture with its name', () => {
  expect(formatSendMessage(CHAT_TYPES.TEXT, 'Hello!').body).toBe('Hello!');
  const picture = {uri: 'file:///photos/cat.png', type: 'image/png'};
  expect(formatSendMessage(CHAT_TYPES.IMAGE, picture).body).toEqual({...picture, filename: 'cat.png'});
});
