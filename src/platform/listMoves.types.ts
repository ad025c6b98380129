import type {RefObject} from 'react';
import type {ScrollViewProps} from 'react-native';

export type Offset = {x: number; y: number};

/** A list that has come to its end counts as still once neither finger nor fling moves it for so long. In ms. */
export const STILL_AFTER = 120;

/** Scrolling by a call moves a list too, but tells nothing. */
type ListMoves = {
  /** A hand has begun to move it; `onRest` follows in any case. */
  onStart?: () => void;
  /** The finger has let go; the list may run on. */
  onRelease?: (offset: Offset) => void;
  /** It stands still again, and no finger is on it. */
  onRest?: (offset: Offset) => void;
};

/** A scroll view or list. */
export type ScrollingView = {getScrollableNode: () => unknown};

/**
 * Hears how a list moves under a finger. What it answers goes to the list as properties; the list is drawn together
 * with the component that asks.
 */
export type UseListMoves = (
  list: RefObject<ScrollingView | null>,
  moves: ListMoves,
) => Pick<
  ScrollViewProps,
  | 'onTouchStart'
  | 'onTouchEnd'
  | 'onTouchCancel'
  | 'onScrollBeginDrag'
  | 'onScrollEndDrag'
  | 'onMomentumScrollBegin'
  | 'onMomentumScrollEnd'
>;
