import {toEmoji} from './emoji';

test.each([
  ['Thanks:smile::+1:!', 'Thanks😄👍!'],
  ['at 7:30:smile:', 'at 7:30😄'],
  [':nothing: :constructor: a:', ':nothing: :constructor: a:'],
])('%s', (text, shown) => expect(toEmoji(text)).toBe(shown));
