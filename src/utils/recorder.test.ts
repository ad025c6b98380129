import {files} from '@/platform/files';
import {RtcController} from '@/platform/stand-ins/RtcController';
import {startRecording} from './recorder';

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

test.each([
  ['there is no microphone', () => start.mockResolvedValueOnce(0)],
  ['the microphone fails', () => start.mockRejectedValueOnce(new Error('in use'))],
])('the next recording can start after %s', async (_, fail) => {
  fail();
  const failed = startRecording();
  expect([await failed.started, await failed.stop()]).toEqual([undefined, undefined]);
  const next = startRecording({name: 'bear'});
  expect(await next.started).toBe(7);
  expect((await next.stop())?.file).toMatch(/\/record-bear\.wav$/);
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
});
