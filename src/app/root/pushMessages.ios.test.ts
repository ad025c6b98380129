import {act, renderHook} from '@testing-library/react';
import {DeviceEventEmitter} from 'react-native';
import {onPressMessageTemplateItem} from '@/app/components/links/messageLinks';
import {STORAGE_NOTIFY_ID} from '@/constants/storageKeys';
import {classroomModel} from '@/models/classroom/classroomModel';
import {storage} from '@/utils/storage';
import {usePush} from './pushMessages';

jest.mock('@/app/components/links/messageLinks', () => ({onPressMessageTemplateItem: jest.fn()}));
jest.mock('@/platform/device', () => {
  const actual = jest.requireActual<{device: object}>('@/platform/device');
  return {...actual, isIos: true, device: {...actual.device, isIos: true}};
});
const mockEmitter = DeviceEventEmitter;
const mockAnswers = ['', 'push-1'];
jest.mock('@/platform/native', () => ({
  nativeModule: () => ({
    getDeviceId: (answer: (error: unknown, id: string) => void) => answer(null, mockAnswers.shift() ?? ''),
  }),
  onNativeEvent: (_: string, event: string, listener: () => void) => {
    const subscription = mockEmitter.addListener(event, listener);
    return () => subscription.remove();
  },
}));

test('an iPhone can be reached by messages, and a tapped one opens its page unless a class is on', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
  renderHook(usePush);
  await act(() => jest.advanceTimersByTimeAsync(4000));
  expect(storage.load(STORAGE_NOTIFY_ID)).toBe('push-1');
  // Apple may give the phone another id later.
  DeviceEventEmitter.emit('onInit', {deviceId: 'push-2'});
  expect(storage.load(STORAGE_NOTIFY_ID)).toBe('push-2');

  const open = jest.mocked(onPressMessageTemplateItem);
  const tap = async () => {
    DeviceEventEmitter.emit('onNotificationOpened', {extras: {action: 'app://MallPage'}});
    await act(() => jest.advanceTimersByTimeAsync(1000));
    return open.mock.calls.splice(0).map(([link]) => link);
  };
  expect(await tap()).toEqual(['app://MallPage']);
  classroomModel.enter(true);
  expect(await tap()).toEqual([]);
});
