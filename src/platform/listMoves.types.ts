import type {RefObject} from 'react';
import type {ScrollViewProps} from 'react-native';

export type Offset = {x: number; y: number};

/** Scrolling by a call moves a list too, but tells nothing. */
export type ListMoves = {
  /** The finger has let go; the list may run on. */
  onRelease?: (offset: Offset) => void;
  /** It stands still again. */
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
) => Pick<ScrollViewProps, 'onScrollBeginDrag' | 'onScrollEndDrag' | 'onMomentumScrollBegin' | 'onMomentumScrollEnd'>;
