import {NavigationContext} from '@react-navigation/native';
import {act, render} from '@testing-library/react';
import {EVENT_EXIT_CLASSROOM, EVENT_SOUND_BEGINS, EVENT_START_CLASSROOM} from '@/constants/events';
import {VideoSurface} from '@/platform/VideoSurface';
import {emitEvent, onEvent} from '@/utils/events';
import {VideoView} from './VideoView';

jest.mock('@/platform/VideoSurface', () => ({VideoSurface: jest.fn(() => null)}));

test('a video waits below another page and the classroom, then continues unless it was paused', () => {
  let isFocused = true;
  const listeners = new Set<() => void>();
  const page = {
    isFocused: () => isFocused,
    addListener: (_: string, listener: () => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
  const film = (pause: boolean) => (
    <NavigationContext value={page as never}>
      <VideoView uri="film" pause={pause} />
    </NavigationContext>
  );
  const isPlaying = () => !jest.mocked(VideoSurface).mock.lastCall![0].pause;
  const turn = (toFront: boolean) =>
    act(() => {
      isFocused = toFront;
      listeners.forEach(listener => listener());
    });

  const silenceOthers = jest.fn();
  const stop = onEvent(EVENT_SOUND_BEGINS, silenceOthers);
  const {rerender} = render(film(false));
  const plays = [isPlaying()];
  turn(false);
  plays.push(isPlaying());
  act(() => emitEvent(EVENT_START_CLASSROOM));
  turn(true);
  plays.push(isPlaying());
  act(() => emitEvent(EVENT_EXIT_CLASSROOM));
  plays.push(isPlaying());
  rerender(film(true));
  turn(false);
  turn(true);
  plays.push(isPlaying());
  expect(plays).toEqual([true, false, false, true, false]);
  // Once for each time that the film begins or continues.
  expect(silenceOthers).toHaveBeenCalledTimes(2);
  stop();
});
