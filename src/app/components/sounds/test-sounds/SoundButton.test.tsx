import {act, fireEvent, render, screen} from '@testing-library/react';
import {EVENT_EXIT_CLASSROOM, EVENT_START_CLASSROOM} from '@/constants/events';
import {sounds} from '@/platform/sound';
import type {SoundEvents} from '@/platform/sound.types';
import {emitEvent} from '@/utils/events';
import {SoundButton} from './SoundButton';

jest.mock('@/platform/sound', () => ({sounds: {load: jest.fn(), playWhenSilent: jest.fn()}}));
jest.spyOn(console, 'log').mockImplementation();

const begun: string[] = [];
const audible = new Set<string>();
let end: () => void;
const heard = {first: [] as boolean[], second: [] as boolean[]};

beforeEach(() => {
  jest.useFakeTimers();
  audible.clear();
  begun.length = heard.first.length = heard.second.length = 0;
  jest.mocked(sounds.load).mockImplementation((path: string, events: SoundEvents) => {
    end = () => act(() => events.onStopped(true));
    const none = () => undefined;
    setTimeout(events.onLoaded);
    const still = {currentTime: () => 1, duration: () => 4, seek: none, setVolume: none, setLoop: none, setRate: none};
    const play = () => {
      begun.push(path);
      audible.add(path);
    };
    return {...still, play, pause: none, stop: none, release: () => void audible.delete(path)};
  });
});
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const press = (name: string) => fireEvent.click(screen.getByRole('button', {name}));

type Options = Partial<Parameters<typeof SoundButton>[0]>;
const Page = ({isLeft, ...first}: Options & {isLeft?: boolean}) => (
  <>
    {!isLeft && <SoundButton label="one" soundUri="/1" {...first} onPlayEnd={isEnd => heard.first.push(isEnd)} />}
    <SoundButton label="two" soundUri="/2" onPlayEnd={isEnd => heard.second.push(isEnd)} />
  </>
);

test('every button is told how a sound has ended, and a new sound cuts off the one before', async () => {
  render(<Page />);
  press('one');
  press('one');
  await pass(1);
  press('two');
  await pass(1);
  end();
  expect([begun, heard]).toEqual([['/1', '/2'], {first: [false, true], second: [false, true]}]);
});

test.each<[string, Options & {isLeft?: boolean}, boolean[]]>([
  ['locked', {disabled: true}, []],
  ['gone', {isLeft: true}, [false]],
])('a button that is %s falls silent and starts no more', async (_, change, ends) => {
  const page = render(<Page />);
  press('one');
  await pass(1);
  page.rerender(<Page {...change} autoPlay play />);
  await pass(1000);
  expect([begun, [...audible], heard.second]).toEqual([['/1'], [], ends]);
  press('two');
  await pass(1);
  end();
  expect(heard.second).toEqual([...ends, true]);
});

test('a sound stops as a class begins, and none starts below the class', async () => {
  render(<Page />);
  press('one');
  await pass(1);
  act(() => emitEvent(EVENT_START_CLASSROOM));
  press('two');
  await pass(1);
  expect([begun, [...audible]]).toEqual([['/1'], []]);
  act(() => emitEvent(EVENT_EXIT_CLASSROOM));
  press('two');
  await pass(1);
  expect([...audible]).toEqual(['/2']);
});

test.each([0, 200])('a question is heard by itself after %d ms', async autoPlayDelay => {
  render(<Page autoPlay autoPlayDelay={autoPlayDelay} />);
  await pass(autoPlayDelay + 1);
  expect(begun).toEqual(['/1']);
});

test('a sound starts by itself after its delay, unless the delay is cancelled, and reports its position', async () => {
  const onPlaying = jest.fn();
  const page = render(<Page autoPlay autoPlayDelay={200} />);
  await pass(199);
  page.rerender(<Page clearPlayDelay />);
  await pass(1000);
  expect(begun).toEqual([]);
  page.rerender(<Page play playDelay={200} onPlaying={onPlaying} />);
  await pass(201);
  await pass(150);
  expect([begun, onPlaying.mock.calls]).toEqual([['/1'], [[4, 1]]]);
});
