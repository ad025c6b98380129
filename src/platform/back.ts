import {BackHandler as NativeBack} from 'react-native';
import type {Back} from './back.types';

export const back: Back = {
  onBack: handler => {
    const subscription = NativeBack.addEventListener('hardwareBackPress', handler);
    return () => subscription.remove();
  },
  exitApp: () => NativeBack.exitApp(),
};
