import type {Orientation} from './orientation.types';

jest.mock('expo-screen-orientation', () => {
  const values = jest.requireActual<typeof import('expo-screen-orientation')>(
    'expo-screen-orientation/build/ScreenOrientation.types',
  );
  const {LANDSCAPE_LEFT, PORTRAIT_UP} = values.Orientation;
  let held = PORTRAIT_UP;
  return {
    ...values,
    lockAsync: async (lock: number) => {
      held = lock === values.OrientationLock.LANDSCAPE ? LANDSCAPE_LEFT : PORTRAIT_UP;
    },
    getOrientationAsync: async () => held,
  };
});
const {orientation} = jest.requireActual<{orientation: Orientation}>('./orientation.ts');

test('a phone turns a film on its side, and the page after it upright again', async () => {
  orientation.lock('landscape');
  expect(await orientation.isLandscape()).toBe(true);
  orientation.lock('portrait');
  expect(await orientation.isLandscape()).toBe(false);
});
