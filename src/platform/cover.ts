import {AccessibilityInfo, type View} from 'react-native';
import type {Cover} from './cover.types';
import {coverBelow} from './coverBelow';

/** React Native leads from a view to its neighbours, though its types don't say so. */
type Neighbour = View & {readonly previousElementSibling: Neighbour | null};

const setHidden = (view: View, isHidden: boolean) =>
  view.setNativeProps({
    // For Android.
    importantForAccessibility: isHidden ? 'no-hide-descendants' : 'auto',
    // For iPhones.
    accessibilityElementsHidden: isHidden,
  });

/** Only screen readers need it: fingers don't get through, and phones have no focus for keys. */
export const cover: Cover = (view, {layer, takesFocus} = {}) => {
  const {uncover} = coverBelow((layer ?? view) as Neighbour, setHidden);
  if (takesFocus) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  return () => void uncover();
};
