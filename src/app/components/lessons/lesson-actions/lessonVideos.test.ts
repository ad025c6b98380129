import {renderHook} from '@testing-library/react';
import {act} from 'react';
import {GiftEggAnimation} from '../../kit/animate-jeweleggs/GiftEggAnimation';
import {VideoPlayer} from '../../kit/video-player/VideoPlayer';
import {openGift, playLessonVideo, playPreviewVideo, useIsWatched} from './lessonVideos';

const play = jest.spyOn(VideoPlayer, 'show').mockImplementation();
const egg = jest.spyOn(GiftEggAnimation, 'show').mockImplementation();

test('a video is marked as watched wherever it is shown, by the id of its lesson or by its address', () => {
  const address = 'https://files.example/films/a.mp4?v=1#start';
  const {result} = renderHook(() => [useIsWatched('preview', 7), useIsWatched('preview', address)]);
  act(() => playLessonVideo('preview', address, address));
  expect(result.current).toEqual([false, true]);
  act(() => playPreviewVideo({id: 7, previewHD: [address]}));
  expect(result.current).toEqual([true, true]);
});

test('a gift comes out of its egg once, in the smaller video where there is one', () => {
  const lesson = {id: 9, bonusScene: ['/large.mp4'], bonusSceneSD: ['/small.mp4']};
  openGift(lesson);
  expect(play).not.toHaveBeenCalledWith(expect.stringContaining('small'), expect.anything());
  egg.mock.lastCall![0]!();
  openGift({...lesson, bonusSceneSD: []});
  expect(egg).toHaveBeenCalledTimes(1);
  expect(play.mock.calls.slice(-2).map(([address]) => address.split('/').at(-1))).toEqual(['small.mp4', 'large.mp4']);
});
