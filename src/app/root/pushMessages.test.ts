import {act, renderHook} from '@testing-library/react';
import {DeviceEventEmitter} from 'react-native';
import {VideoPlayer} from '@/app/components/kit/video-player/VideoPlayer';
import {onPressMessageTemplateItem} from '@/app/components/links/messageLinks';
import {STORAGE_NOTIFY_ID} from '@/constants/storageKeys';
import {classroomModel} from '@/models/classroom/classroomModel';
import {passportModel} from '@/models/passport/passportModel';
import {nativeModule} from '@/platform/native';
import {storage} from '@/utils/storage';
import {initNotification, usePush} from './pushMessages';

jest.mock('@/app/components/links/messageLinks', () => ({onPressMessageTemplateItem: jest.fn()}));

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
});
afterEach(() => jest.useRealTimers());

test.each([
  ['a push id that comes at the tenth request is kept', 9, 'push-1'],
  ['a phone without push isn’t asked an eleventh time', 10, undefined],
])('%s', async (_, emptyAnswers, known) => {
  storage.remove(STORAGE_NOTIFY_ID);
  passportModel.setNotifyDeviceId({deviceId: ''});
  const push = nativeModule('MPush')!;
  let asked = 0;
  const getDeviceId = jest.spyOn(push, 'getDeviceId').mockImplementation(callback => {
    asked += 1;
    callback(asked > emptyAnswers ? 'push-1' : '');
  });
  initNotification();
  await jest.advanceTimersByTimeAsync(60_000);
  expect([asked, storage.load(STORAGE_NOTIFY_ID), passportModel.state.notifyDeviceId]).toEqual([
    10,
    known,
    known ?? '',
  ]);
  getDeviceId.mockRestore();
});

test('a tapped message opens its link, but not during a class, unless the maker of the phone delivered it', () => {
  const link = 'app://MallPage';
  const ours = {extraMap: JSON.stringify({Extras: JSON.stringify({action: link})})};
  const tap = (name: string, payload: object) => {
    const opened = jest.mocked(onPressMessageTemplateItem).mockClear();
    act(() => void DeviceEventEmitter.emit(name, payload));
    const atOnce = opened.mock.calls.length;
    jest.advanceTimersByTime(1000);
    return {atOnce, links: opened.mock.calls.map(([opens]) => opens).filter(Boolean)};
  };
  renderHook(usePush);

  expect(tap('onNotificationOpened', ours)).toEqual({atOnce: 1, links: [link]});
  expect(tap('onNotificationOpened', {extraMap: '{"Extras":'}).links).toEqual([]);
  expect(tap('onNotificationOpened', {}).links).toEqual([]);
  classroomModel.enter(true);
  expect(tap('onNotificationOpened', ours).links).toEqual([]);
  expect(tap('onThirdNotificationOpened', {Extras: JSON.stringify({action: link})})).toEqual({
    atOnce: 0,
    links: [link],
  });
});

test('a tapped message closes the video that would cover its page, but not if it has none', async () => {
  classroomModel.enter(false);
  renderHook(usePush);
  VideoPlayer.rootModelSiblings = {} as never;
  const close = jest.spyOn(VideoPlayer, 'dismiss').mockReturnValue();
  for (const [action, closed] of [
    ['', 0],
    ['app://MallPage', 1],
  ] as const) {
    DeviceEventEmitter.emit('onNotificationOpened', {extraMap: JSON.stringify({Extras: {action}})});
    await jest.advanceTimersByTimeAsync(0);
    expect(close).toHaveBeenCalledTimes(closed);
  }
});
