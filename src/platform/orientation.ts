import * as ScreenOrientation from 'expo-screen-orientation';
import type {Orientation} from './orientation.types';

const {PORTRAIT_UP, LANDSCAPE} = ScreenOrientation.OrientationLock;

export const orientation: Orientation = {
  lock: to => void ScreenOrientation.lockAsync(to === 'landscape' ? LANDSCAPE : PORTRAIT_UP),
  unlock: () => void ScreenOrientation.unlockAsync(),
};
