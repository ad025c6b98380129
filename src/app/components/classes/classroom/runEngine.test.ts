import {CocosProd} from '@/constants/classroom';
import {classroomModel} from '@/models/classroom/classroomModel';
import {device} from '@/platform/device';
import {nativeModule} from '@/platform/native';
import {orientation} from '@/platform/orientation';
import {runEngine} from './runEngine';

jest.mock('@/platform/native', () => {
  const engine = {setConfigArgs: jest.fn(), setPortrait: jest.fn(), start: jest.fn(), resume: jest.fn()};
  return {nativeModule: () => engine, onNativeEvent: () => () => undefined};
});

const [start, resume] = (['start', 'resume'] as const).map(name =>
  jest.mocked(nativeModule('CocosController')![name]!),
);
const lock = jest.spyOn(orientation, 'lock').mockImplementation();
let isLandscape = false;
let turn = (_isLandscape: boolean) => {};
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(orientation, 'isLandscape').mockImplementation(async () => isLandscape);
  jest.spyOn(orientation, 'onTurn').mockImplementation(listener => {
    turn = now => listener((isLandscape = now));
    return () => undefined;
  });
  isLandscape = false;
});
afterEach(() => Object.assign(device, {isIos: false}));

test('on an iPhone a class begins once the phone lies on its side, and never anew when it is turned', async () => {
  Object.assign(device, {isIos: true, nativeVersion: '3.5.0'});
  const end = runEngine({cocosProd: CocosProd.english}, jest.fn());
  await pass(100);
  expect([lock.mock.calls, start.mock.calls.length]).toEqual([[['landscape']], 0]);
  turn(true);
  await pass(1000);
  turn(false);
  turn(true);
  expect(start).toHaveBeenCalledTimes(1);
  end();
  await pass(1000);
  expect(lock).toHaveBeenLastCalledWith('portrait');
});

test.each([
  ['a piano class on an iPhone', true, CocosProd.piano, [['portrait']]],
  ['a class on an Android phone, whose engine turns it itself', false, CocosProd.english, []],
])('%s begins at once', async (_, isIos, cocosProd, locks) => {
  Object.assign(device, {isIos, nativeVersion: '3.5.0'});
  classroomModel.enter(false);
  runEngine({cocosProd}, jest.fn());
  await pass(1000);
  expect([lock.mock.calls, start.mock.calls.length]).toEqual([locks, 1]);
  // No call to class or question covers it.
  expect(classroomModel.state.isEnter).toBe(true);
});

test.each([
  ['an iPhone that doesn’t report its turn', '3.5.0', false],
  ['an iPhone with an old engine, which doesn’t report its start,', '3.4.0', true],
])('a class also begins on %s', async (_, nativeVersion, isShown) => {
  Object.assign(device, {isIos: true, nativeVersion});
  const show = jest.fn();
  if (isShown) isLandscape = true;
  runEngine({cocosProd: CocosProd.english}, show);
  await pass(100);
  isLandscape = true;
  await pass(1000);
  // An engine that was shown without `resume` would stand still.
  expect([start, show, resume].map(({mock}) => mock.calls.length)).toEqual([1, Number(isShown), Number(isShown)]);
});
