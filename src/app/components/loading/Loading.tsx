import {mountOverlay, type Overlay} from '../overlay/overlays';
import {LoadingLayer} from './LoadingLayer';

let current: Overlay | undefined;

/** Blocks the whole app while an action runs. Hide it on success and on failure alike. */
export const Loading = {
  show: () => {
    Loading.hide();
    current = mountOverlay(<LoadingLayer animating type="system" />);
  },
  hide: () => {
    current?.destroy();
    current = undefined;
  },
};
