import type {View} from 'react-native';

export type KeyFocus = {
  /** Whether the focus was moved by keys, not by a finger or the mouse. */
  isInUse: () => boolean;
  /** Moves the focus to the first button in a view. Nothing scrolls. */
  moveInto: (view: View) => void;
};
