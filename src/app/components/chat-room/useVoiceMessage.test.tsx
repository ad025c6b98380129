import {act, renderHook} from '@testing-library/react';
import * as recorder from '@/utils/recorder';
import type {SoundFile} from '@/utils/recorder';
import {Toast} from '../kit/toast/Toast';
import {useVoiceMessage} from './useVoiceMessage';

jest.mock('../permissions/permissions', () => ({checkAudioPermission: async (onGranted: () => void) => onGranted()}));
jest.mock('@/utils/recorder');

const sound = (seconds: number): SoundFile => ({file: '/app/sound-x.mp3', path: '/app/sound-x.mp3', seconds});
const stop = jest.fn(async () => sound(3));
const start = jest.mocked(recorder.startRecording);
const toast = jest.spyOn(Toast, 'show');

/** `open` is the moment at which the phone gives the microphone. */
function hold(seconds = 3) {
  let open = () => undefined as void;
  start.mockReturnValue({started: new Promise(resolve => (open = () => resolve(7))), stop});
  jest.mocked(recorder.toMp3).mockResolvedValue(sound(seconds));
  jest.mocked(recorder.toUpload).mockReturnValue({uri: 'x', type: 'audio/mp3', filename: 'sound-x.mp3'});
  const send = jest.fn();
  const view = renderHook(() => useVoiceMessage(send));
  act(() => view.result.current.begin());
  return {send, view, open: () => act(async () => open())};
}

test('a voice message is sent once, even if its time runs out before the button is released', async () => {
  const {send, view, open} = hold();
  await open();
  expect(view.result.current.isRecording).toBe(true);
  await act(async () => start.mock.lastCall?.[0]?.onEnd?.());
  await act(() => view.result.current.end());
  expect(send.mock.calls).toEqual([[expect.objectContaining({subType: 'voice'})]]);
  expect(send.mock.calls[0][0].body).toMatchObject({type: 'audio/mp3', filename: 'sound-x.mp3'});
});

test.each<[string, boolean, (view: ReturnType<typeof hold>['view']) => unknown]>([
  ['let go before the microphone was there', false, view => view.result.current.end()],
  ['dropped', true, view => view.result.current.cancel()],
  ['the chat was left', true, view => view.unmount()],
  ['the chat was left before the microphone was there', false, view => view.unmount()],
])('%s: the microphone is free and nothing is sent', async (_, isOpen, letGo) => {
  const {send, view, open} = hold();
  if (isOpen) await open();
  await act(async () => void (await letGo(view)));
  if (!isOpen) await open();
  expect([stop.mock.calls.length, send.mock.calls.length]).toEqual([1, 0]);
});

test('less than two seconds are too short', async () => {
  const {send, view, open} = hold(1.9);
  await open();
  await act(() => view.result.current.end());
  expect([send.mock.calls.length, toast.mock.calls]).toEqual([0, [['说话时间太短']]]);
});
