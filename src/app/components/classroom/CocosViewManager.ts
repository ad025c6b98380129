import {nativeModule} from '@/platform/native';

/** The classroom's engine, which runs on the phone's native side. */
export const CocosViewManager = {
  hide: () => nativeModule('CocosController')?.pause?.(),
};
