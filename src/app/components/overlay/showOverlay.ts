import type {ReactElement} from 'react';
import {Keyboard} from 'react-native';
import {mountOverlay, type Overlay} from './overlays';

/** What a caller keeps of a dialog or sheet that it opened. `sibling.destroy()` takes it away at once. */
export type OverlayHandle = {isDestroy: boolean; sibling: Overlay};

/** Opens a dialog or sheet that closes itself: `draw` gets the call that removes it. */
export function showOverlay(draw: (remove: () => void) => ReactElement): OverlayHandle {
  // The keyboard would cover what comes up from the bottom.
  Keyboard.dismiss();
  const handle = {isDestroy: false} as OverlayHandle;
  const overlay = mountOverlay(draw(() => handle.sibling.destroy()));
  handle.sibling = {
    ...overlay,
    destroy: () => {
      handle.isDestroy = true;
      overlay.destroy();
    },
  };
  return handle;
}
