import {act, render} from '@testing-library/react';
import {makePage} from '@test/page';
import {EVENT_EXIT_CLASSROOM, EVENT_SOUND_BEGINS, EVENT_START_CLASSROOM} from '@/constants/events';
import {VideoSurface} from '@/platform/VideoSurface';
import {emitEvent, onEvent} from '@/utils/events';
import {VideoView} from './VideoView';

jest.mock('@/platform/VideoSurface', () => ({VideoSurface: jest.fn(() => null)}));

test('a video waits below another page and the classroom, then continues unless it was paused', () => {
  const {Page, cover, uncover} = makePage();
  const film = (pause: boolean) => (
    <Page>
      <VideoView uri="film" pause={pause} />
    </Page>
  );
  const isPlaying = () => !jest.mocked(VideoSurface).mock.lastCall![0].pause;
  const silenceOthers = jest.fn();
  const stop = onEvent(EVENT_SOUND_BEGINS, silenceOthers);
  const {rerender} = render(film(false));
  const plays = [isPlaying()];
  cover();
  plays.push(isPlaying());
  act(() => emitEvent(EVENT_START_CLASSROOM));
  uncover();
  plays.push(isPlaying());
  act(() => emitEvent(EVENT_EXIT_CLASSROOM));
  plays.push(isPlaying());
  rerender(film(true));
  cover();
  uncover();
  plays.push(isPlaying());
  expect(plays).toEqual([true, false, false, true, false]);
  // Once for each time that the film begins or continues.
  expect(silenceOthers).toHaveBeenCalledTimes(2);
  stop();
});
