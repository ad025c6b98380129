import type {GestureResponderEvent} from 'react-native';

/** The second tap of a double tap was meant for the page that the first one left. It presses nothing on the next. */
export type DoubleTap = {
  /** Another page has come in front, or what lay over the open one has gone. */
  noteNewPage: () => void;
  /**
   * Whether a touch is such a second tap. The view that holds the whole app then keeps it from the page; what scrolls goes
   * on taking it. Browsers stop the click and the key by themselves.
   */
  isStray: (touch: GestureResponderEvent) => boolean;
};
