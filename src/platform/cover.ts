import {AccessibilityInfo} from 'react-native';
import type {Cover} from './cover.types';

/** Screen readers learn from properties what they may not read; here they only hear where to go on. */
export const cover: Cover = (view, {takesFocus} = {}) => {
  if (takesFocus) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  return () => undefined;
};
