import type {GestureResponderEvent} from 'react-native';
import type {DoubleTap} from './doubleTap.types';

const {doubleTap} = jest.requireActual<{doubleTap: DoubleTap}>('./doubleTap.ts');

const touch = (pageX: number, pageY: number) =>
  doubleTap.isStray({nativeEvent: {pageX, pageY}} as GestureResponderEvent);

test('on a phone, a page that opened under the finger takes no tap until it can have been seen', () => {
  jest.useFakeTimers();
  const pass = (ms: number) => jest.advanceTimersByTime(ms);
  expect(touch(100, 700)).toBe(false);
  pass(100);
  // Two quick taps on one page are both meant.
  expect(touch(100, 700)).toBe(false);
  pass(400);
  doubleTap.noteNewPage();
  pass(50);
  expect([touch(110, 690), touch(100, 700), touch(100, 200)]).toEqual([true, true, false]);
  doubleTap.noteNewPage();
  pass(400);
  expect(touch(100, 200)).toBe(false);
});
