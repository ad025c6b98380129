import {act, renderHook} from '@testing-library/react';
import {AudioPlayer} from '@/utils/audioPlayer';
import type {QuestionPageProps} from '../types';
import {useSoundTips} from './useSoundTips';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

function open(soundUri: string | undefined) {
  const log: string[] = [];
  let end = (_isFinished: boolean) => {};
  jest.spyOn(AudioPlayer.prototype, 'play').mockImplementation((path, _, onEnd) => {
    log.push(`play ${path}`);
    end = isFinished => act(() => onEnd!(isFinished));
  });
  jest.spyOn(AudioPlayer.prototype, 'pause').mockImplementation(() => void log.push('pause'));
  jest.spyOn(AudioPlayer.prototype, 'resume').mockImplementation(() => void log.push('resume'));
  jest.spyOn(AudioPlayer.prototype, 'destroy').mockImplementation(() => void log.push('destroy'));
  const page = {filesList: {'tip.mp3': '/tip'}, isCurrentQuestion: true, isPause: false} as Partial<QuestionPageProps>;
  const hook = renderHook(props => useSoundTips(props as QuestionPageProps, soundUri, () => log.push('done')), {
    initialProps: page,
  });
  const set = (props: Partial<QuestionPageProps>) => hook.rerender({...page, ...props});
  return {log, set, end: (isFinished: boolean) => end(isFinished)};
}

test.each([undefined, 'never-downloaded.mp3'])('without a sound (%s) the question begins after half a second', uri => {
  const {log} = open(uri);
  pass(499);
  expect(log).toEqual([]);
  pass(1);
  expect(log).toEqual(['done']);
});

test('a pause holds up the start, the sound and what follows it', () => {
  const {log, set, end} = open('tip.mp3');
  pass(450);
  set({isPause: true});
  pass(5000);
  set({});
  pass(99);
  expect(log).toEqual([]);
  pass(1);
  set({isPause: true});
  set({});
  expect(log).toEqual(['play /tip', 'pause', 'resume']);
  end(true);
  pass(900);
  set({isPause: true});
  pass(5000);
  expect(log).toHaveLength(3);
  set({});
  expect(log[3]).toBe('done');
});

test('a question that is left is silent and never begins', () => {
  const {log, set, end} = open('tip.mp3');
  pass(500);
  set({isCurrentQuestion: false});
  end(false);
  pass(5000);
  expect(log).toEqual(['play /tip', 'pause', 'destroy']);
});
