import {StatusBar as NativeStatusBar} from 'react-native';
import type {StatusBar} from './statusBar.types';

export const statusBar: StatusBar = {
  setLook: (look, isAnimated = true) => NativeStatusBar.setBarStyle(`${look}-content`, isAnimated),
  setHidden: hidden => NativeStatusBar.setHidden(hidden, 'fade'),
};
