import {timeLabel} from './timeLabel';
import {coverOf, retryAddress} from './videoAddress';

test.each([
  [0.01, '00:00'],
  [69.9, '01:09'],
  [4500, '75:00'],
])('%d seconds read %s', (seconds, label) => expect(timeLabel(seconds)).toBe(label));

test('a retry adds the time to the address of a video, apart from its signature', () => {
  const plain = 'https://r.example.com/a.mp4';
  const once = retryAddress(plain, plain, 1);
  expect(once).toBe(`${plain}?1`);
  expect(retryAddress(once, plain, 2)).toBe(`${plain}?1?2`);
  expect(retryAddress(`${plain}?sign=abc`, `${plain}?sign=abc`, 1)).toBe(`${plain}?sign=abc&1`);
});

test('the address of a cover leaves out the query of its video', () => {
  expect(coverOf('https://r.example.com/a.mp4?sign=abc')).toMatch(/^https:\/\/r\.example\.com\/a\.mp4\?x-oss-process=/);
});
