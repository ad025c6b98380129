import {nativeModule} from '@/platform/native';
import {mountOverlay, type Overlay} from '../../kit/overlay/overlays';
import type {ClassroomConfig} from './classroomConfig';
import {CocosViewHost} from './CocosViewHost';

let host: Overlay | undefined;

/** The classroom above the whole app. `enterClassroom` is the way into it. */
export const CocosViewManager = {
  /** A child who is in a class stays there. */
  open(config: ClassroomConfig) {
    if (!host?.isMounted()) host = mountOverlay(<CocosViewHost config={config} />);
    return host;
  },
  hide() {
    nativeModule('CocosController')?.pause?.();
    host?.destroy();
    host = undefined;
  },
};
