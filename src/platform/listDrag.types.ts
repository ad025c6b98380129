import type {RefObject} from 'react';
import type {ScrollViewProps} from 'react-native';
import type {ScrollingView} from './listMoves.types';

type ListDrag = {
  /** A finger takes hold of the list, or lets go. `x` is the list's offset. */
  onBegin: (x: number) => void;
  onEnd: (x: number) => void;
};

/**
 * For horizontal lists that go where they choose once the finger has let go. In a browser they follow finger and mouse
 * without running on. What it answers goes to the list as properties.
 */
export type UseListDrag = (
  list: RefObject<ScrollingView | null>,
  drag: ListDrag,
) => Pick<ScrollViewProps, 'onScrollBeginDrag' | 'onScrollEndDrag'>;
