import type {NativeModule} from '../native.types';
import {phoneFacts} from '../phoneFrame';

declare module '../native.types' {
  interface NativeModules {
    UtilsController: {
      /** The store that the app was installed from. */
      getAppChannel: () => Promise<string>;
    };
  }
}

export const UtilsController: NativeModule<'UtilsController'> = {
  getAppChannel: async () => phoneFacts().channel ?? 'tarvo',
};
