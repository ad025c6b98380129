import {renderHook} from '@testing-library/react';
import {changeSignIn} from '@/models/core/signIn';
import * as transport from '@/models/core/transport';
import {userCourseModel} from '@/models/course/userCourseModel';
import type {LessonRecord, VideoProgress} from '@/models/lesson/lessonRecords';
import {VideoPlayer} from '../../kit/video-player/VideoPlayer';
import {listRows, rowsOfVideos, rowOfVideo} from './videoRows';
import {playVideos} from './playVideos';
import {openingPlace, resumeAt, useIsVideoWatched} from './watched';

const film = (index: number) => ({name: `${index}`, uri: `/${index}.mp4`, index});
const lesson = (id: number, videos = 1) =>
  ({id, name: String(id), lessonVideo: Array.from({length: videos}, (_, index) => film(index))}) as LessonRecord;
const watched = (lessonId: number, ...places: VideoProgress['idx'][]) => ({
  lessonId,
  videos: places.map(idx => ({idx, isVideoWatched: true})),
});

const thinking = listRows(1, [[lesson(1), lesson(2, 3)], [lesson(3)], [lesson(4)]], rowsOfVideos);
const songs = listRows(1, [[lesson(1), lesson(2)], [lesson(3)]], rowOfVideo);

test.each([
  ['the first row when nothing was watched', thinking, [{lessonId: 1, videos: [{isVideoWatched: false}]}], {}],
  ['the next video of the lesson', thinking, [watched(2, 0, '1')], {startAt: 3, startUnit: 0}],
  [
    'the next unit, with the tab of the finished one still chosen',
    thinking,
    [watched(1, 0), watched(2, '2')],
    {startAt: 4, startUnit: 0},
  ],
  ['the end', thinking, [watched(4, 0)], {startAt: 5, startUnit: 2}],
  ['the unit of a video that is gone', thinking, [watched(2, 7)], {startAt: 0, startUnit: 0}],
  ['the next lesson after its second recording', songs, [watched(1, 0, 1)], {startAt: 1, startUnit: 0}],
  ['the first row when the lesson is gone', songs, [watched(9, 0)], {}],
])('a list opens at %s', (_, rows, progress, place) => expect(openingPlace(rows, progress)).toEqual(place));

test.each([
  [300, 294, 294],
  [300, 295, 0],
  [300, 0, 0],
  [0, 20, 0],
])('a video of %d s that was watched for %d s goes on at %d s', (videoTime, watchTime, at) =>
  expect(resumeAt({videoTime, watchTime})).toBe(at),
);

const posted: object[] = [];
const exchange = jest.spyOn(transport, 'exchange').mockImplementation(async ({method, url, body = {}}) => {
  if (method === 'POST') posted.push({url: url.split('/courses/')[1], ...body});
  return {kind: 'reply', status: 200, body: [{lessonId: 2, videos: [{idx: '1', videoTime: 60, watchTime: 20}]}]};
});
const show = jest.spyOn(VideoPlayer, 'show').mockImplementation();

test('a child sees which video of a lesson it has watched', async () => {
  exchange.mockResolvedValueOnce({kind: 'reply', status: 200, body: [watched(2, '1')]});
  await userCourseModel.course(1);
  const {result} = renderHook(() => [0, 1].map(idx => useIsVideoWatched({courseId: 1, lessonId: 2, idx})));
  expect(result.current).toEqual([false, true]);
});

test('a series goes on where the child left it and saves each place that is known', async () => {
  await userCourseModel.course(1);
  const sameFilm = thinking.map(row => ({...row, videoUri: row.lessonId === 3 ? undefined : '/same.mp4'}));
  const onSaved = jest.fn();
  playVideos(sameFilm, sameFilm[2], onSaved);
  const [, , , , , series = [], onEnd, onClose, seekTime, place] = show.mock.lastCall!;
  expect([series.length, seekTime, place]).toEqual([5, 20, 2]);

  exchange.mockClear();
  onEnd!(series[2], 60, 59);
  // Before the service has answered.
  expect(userCourseModel.state[1]?.[0].videos).toEqual([{idx: '1', videoTime: 60, watchTime: 59}]);
  // The next one is closed before it has loaded.
  await onClose!(series[3], 60, 0);
  expect(posted).toEqual([{url: '1/lessons/2/video', idx: '1', videoTime: 60, watchTime: 59}]);
  expect(onSaved).toHaveBeenCalledTimes(1);
  expect(exchange.mock.calls.map(([{method}]) => method)).toEqual(['POST', 'GET']);

  // What didn't reach the service would be lost if its list were read now.
  await userCourseModel.course(1);
  exchange.mockClear();
  exchange.mockResolvedValueOnce({kind: 'reply', status: 500, body: {}});
  await onClose!(series[2], 60, 40);
  expect(exchange).toHaveBeenCalledTimes(1);
  expect(userCourseModel.state[1]?.[0].videos?.[0].watchTime).toBe(40);

  // Another child doesn't get the place of this one.
  exchange.mockClear();
  changeSignIn();
  await onClose!(series[2], 60, 50);
  expect(exchange).not.toHaveBeenCalled();

  show.mockClear();
  playVideos(sameFilm, sameFilm[4]);
  expect(show).not.toHaveBeenCalled();
  playVideos(sameFilm, sameFilm[0]);
  expect(show).toHaveBeenCalledTimes(1);
});
