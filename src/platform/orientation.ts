import * as ScreenOrientation from 'expo-screen-orientation';
import type {Orientation} from './orientation.types';

const {PORTRAIT_UP, LANDSCAPE} = ScreenOrientation.OrientationLock;
const UPRIGHT = [ScreenOrientation.Orientation.PORTRAIT_UP, ScreenOrientation.Orientation.PORTRAIT_DOWN];

export const orientation: Orientation = {
  lock: to => void ScreenOrientation.lockAsync(to === 'landscape' ? LANDSCAPE : PORTRAIT_UP),
  unlock: () => void ScreenOrientation.unlockAsync(),
  // A phone that can't tell is held upright: that is how the app begins.
  isLandscape: () =>
    ScreenOrientation.getOrientationAsync().then(
      held => !UPRIGHT.includes(held),
      () => false,
    ),
  onTurn: listener => {
    const subscription = ScreenOrientation.addOrientationChangeListener(({orientationInfo}) =>
      listener(!UPRIGHT.includes(orientationInfo.orientation)),
    );
    return () => subscription.remove();
  },
};
