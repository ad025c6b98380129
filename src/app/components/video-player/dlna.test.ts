import {hasPlayedToEnd, tvSeconds} from './dlna';

test.each([
  ['01:02:03', 3723],
  ['00:04:09.5', 249.5],
  ['NOT_IMPLEMENTED', 0],
])('a TV that says %s means %d s', (time, seconds) => expect(tvSeconds(time)).toBe(seconds));

test.each([
  ['stopped on the way', '00:02:00', '00:05:00', false],
  ['told to stop, and back at the start', '00:00:00', '00:05:00', false],
  ['at the end', '00:05:00', '00:05:00', true],
  ['a second past the end', '00:05:01', '00:05:00', true],
  ['at the end of what has no known length', '00:05:00', 'NOT_IMPLEMENTED', true],
])('a TV %s', (_, AbsTime, TrackDuration, isEnd) => expect(hasPlayedToEnd({AbsTime, TrackDuration})).toBe(isEnd));
