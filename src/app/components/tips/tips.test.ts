import * as native from '@/platform/native';
import {Toast} from '../kit/toast/Toast';
import {checkMuteAndTips} from './tips';

test.each([
  [0, 1],
  [0.4, 0],
])('on a phone whose volume is %d, a family is told %d times that it hears nothing', async (volume, times) => {
  jest.spyOn(native, 'nativeModule').mockReturnValue({getVolume: async () => volume} as never);
  const tell = jest.spyOn(Toast, 'show').mockReset().mockImplementation();
  await checkMuteAndTips();
  expect(tell).toHaveBeenCalledTimes(times);
});
