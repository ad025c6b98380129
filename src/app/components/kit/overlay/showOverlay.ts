import type {ReactElement} from 'react';
import {Keyboard} from 'react-native';
import {mountOverlay, type Overlay} from './overlays';

/** What a caller keeps of a dialog or sheet that it opened. `sibling.destroy()` takes it away at once. */
export type OverlayHandle = {readonly isDestroy: boolean; sibling: Overlay};

/** Opens a dialog or sheet that closes itself: `draw` gets the call that removes it. */
export function showOverlay(draw: (remove: () => void) => ReactElement): OverlayHandle {
  // The keyboard would cover what comes up from the bottom.
  Keyboard.dismiss();
  const sibling = mountOverlay(draw(() => sibling.destroy()));
  return {
    sibling,
    get isDestroy() {
      return !sibling.isMounted();
    },
  };
}
