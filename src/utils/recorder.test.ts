import {EVENT_SOUND_BEGINS} from '@/constants/events';
import {files} from '@/platform/files';
import {sounds} from '@/platform/sound';
import type {Sound} from '@/platform/sound.types';
import {CocosController} from '@/platform/stand-ins/CocosController';
import {DeviceMgrController} from '@/platform/stand-ins/DeviceMgrController';
import {RtcAudioEngineController} from '@/platform/stand-ins/RtcAudioEngineController';
import {RtcController} from '@/platform/stand-ins/RtcController';
import {soundPlayer} from './audioPlayer';
import {onEvent} from './events';
import {findRecording, startRecording, toMp3} from './recorder';

const start = jest.spyOn(RtcController, 'StartMicRecord').mockResolvedValue(7);
const stop = jest.spyOn(RtcController, 'StopMicRecord').mockResolvedValue(undefined);
jest.spyOn(files, 'localPath').mockImplementation(async path => path);

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  stop.mockClear();
});

test('there is one recording at a time; the next one waits until a page that was left has freed the microphone', async () => {
  let open = (_id: number) => undefined as void;
  start.mockReturnValueOnce(new Promise(resolve => (open = resolve)));
  const left = startRecording();
  expect(await startRecording().started).toBeUndefined();
  void left.stop();
  const next = startRecording();
  open(3);
  expect([await left.started, await next.started, stop.mock.calls]).toEqual([undefined, 7, [[3]]]);
  await next.stop();
});

test('a recording silences the song or the story that is heard, which it would hear too', async () => {
  jest.spyOn(sounds, 'load').mockReturnValue({stop: () => undefined, release: () => undefined} as Sound);
  const onEnd = jest.fn();
  soundPlayer.play('/song.mp3', undefined, onEnd);
  const stopStory = jest.fn();
  const stopListening = onEvent(EVENT_SOUND_BEGINS, stopStory);
  await startRecording().stop();
  expect(onEnd).toHaveBeenCalledWith(false);
  expect(stopStory).toHaveBeenCalledTimes(1);
  stopListening();
});

test.each([
  ['there is no microphone', () => start.mockResolvedValueOnce(0)],
  ['the microphone fails', () => start.mockRejectedValueOnce(new Error('in use'))],
])('the next recording can start after %s', async (_, fail) => {
  fail();
  const failed = startRecording();
  expect(await failed.started).toBeUndefined();
  const next = startRecording({name: 'bear'});
  expect(await next.started).toBe(7);
  expect((await next.stop())?.file).toMatch(/\/record-bear\.wav$/);
  expect(await failed.stop()).toBeUndefined();
});

test('a recording ends at its time limit, if it has one, but one that the child has stopped never ends the next one', async () => {
  jest.useFakeTimers();
  const ended: string[] = [];
  const record = async (name: string) => {
    const recording = startRecording({maxMs: 60_000, onEnd: () => ended.push(name)});
    await recording.started;
    return recording;
  };
  const first = await record('first');
  jest.advanceTimersByTime(50_000);
  await first.stop();
  const second = await record('second');
  jest.advanceTimersByTime(59_000);
  expect(ended).toEqual([]);
  jest.advanceTimersByTime(1000);
  expect(ended).toEqual(['second']);
  await second.stop();
  const endless = startRecording({onEnd: () => ended.push('endless')});
  await endless.started;
  jest.advanceTimersByTime(600_000);
  expect(ended).toEqual(['second']);
  await endless.stop();
  jest.useRealTimers();
});

test('the loudness of a voice is reported until the recording ends', async () => {
  jest.useFakeTimers();
  jest.spyOn(DeviceMgrController, 'GetRecordLevel').mockResolvedValue(900);
  const onLevel = jest.fn();
  const recording = startRecording({onLevel});
  await recording.started;
  await jest.advanceTimersByTimeAsync(250);
  await recording.stop();
  await jest.advanceTimersByTimeAsync(1000);
  expect(onLevel.mock.calls).toEqual([
    [900, 100],
    [900, 200],
  ]);
  jest.useRealTimers();
});

test('a recording ends when the app is left, and its owner still gets the file', async () => {
  const onEnd = jest.fn();
  const recording = startRecording({onEnd});
  await recording.started;
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  document.dispatchEvent(new Event('visibilitychange'));
  expect(onEnd).toHaveBeenCalledTimes(1);
  expect(await recording.stop()).toMatchObject({file: expect.stringMatching(/\/sound-\w{32}\.wav$/)});
  expect(stop).toHaveBeenCalledTimes(1);
  // The next time, there is nothing to end.
  document.dispatchEvent(new Event('visibilitychange'));
  expect(onEnd).toHaveBeenCalledTimes(1);
});

test('a recording ends if the app was left while the microphone was starting', async () => {
  const onEnd = jest.fn();
  let open = (_id: number) => undefined as void;
  start.mockReturnValueOnce(new Promise(resolve => (open = resolve)));
  const recording = startRecording({onEnd});
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  document.dispatchEvent(new Event('visibilitychange'));
  open(5);
  await recording.started;
  expect(onEnd).toHaveBeenCalledTimes(1);
  await recording.stop();
  expect(stop.mock.calls).toEqual([[5]]);
});

test('a recording that was not sent is found again after an update has moved the app’s folder', async () => {
  jest.spyOn(files, 'exists').mockImplementation(async path => path === '/new/record-bear.wav');
  jest.spyOn(CocosController, 'getWriteAblePath').mockResolvedValue('/new');
  const kept = (name: string) => ({file: `/old/${name}`, path: `/old/${name}`, seconds: 3});
  const moved = '/new/record-bear.wav';
  expect(await findRecording(kept('record-bear.wav'))).toEqual({file: moved, path: moved, seconds: 3});
  expect(await findRecording(kept('record-owl.wav'))).toBeUndefined();
});

test('a second recording of the same name is heard, and not the first one', async () => {
  const remembered = new Set(['/app/record-bear.mp3']);
  Object.assign(RtcAudioEngineController, {uncache: (path: string) => remembered.delete(path)});
  const convert = jest.spyOn(RtcController, 'Wav2Mp3').mockResolvedValue(undefined);
  jest.spyOn(RtcAudioEngineController, 'getFileDuration').mockResolvedValue(2);
  const file = '/app/record-bear.wav';
  const {path, seconds} = await toMp3({file, path: file, seconds: 3});
  expect([path, seconds, remembered.has(path)]).toEqual(['/app/record-bear.mp3', 2, false]);
  expect(convert.mock.lastCall?.slice(0, 2)).toEqual([file, path]);
});
