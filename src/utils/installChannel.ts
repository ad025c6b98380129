import {nativeModule} from '@/platform/native';
import {log} from './log';

/** The store that the app was installed from, by the phone's own name for it; nothing when the phone can't tell. */
export const askInstallChannel = async () =>
  nativeModule('UtilsController')
    ?.getAppChannel?.()
    .catch(error => {
      log('install channel', error);
      return undefined;
    });
