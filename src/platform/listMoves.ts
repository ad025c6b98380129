import {useEffect, useRef} from 'react';
import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native';
import {STILL_AFTER, type Offset, type UseListMoves} from './listMoves.types';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

export const useListMoves: UseListMoves = (_list, {onStart, onRelease, onRest}) => {
  const isHeld = useRef(false);
  /** Where it was last heard of, since a finger took it. */
  const moved = useRef<Offset>(undefined);
  const stillness = useRef<ReturnType<typeof setTimeout>>(undefined);
  const keepMoving = () => clearTimeout(stillness.current);
  useEffect(() => () => clearTimeout(stillness.current), []);

  // Phones tell the end of a scrolling by call too.
  const stand = () => {
    const offset = moved.current;
    if (isHeld.current || !offset) return;
    moved.current = undefined;
    onRest?.(offset);
  };
  const settle = (offset?: Offset) => {
    if (moved.current && offset) moved.current = offset;
    keepMoving();
    stillness.current = setTimeout(stand, STILL_AFTER);
  };
  const letGo = () => {
    isHeld.current = false;
    settle();
  };
  return {
    // A finger that stops a list in full motion may not drag it.
    onTouchStart: () => {
      isHeld.current = true;
      keepMoving();
    },
    onTouchEnd: letGo,
    // The phone took the finger from the list, or made a drag of it, whose start then follows.
    onTouchCancel: letGo,
    onScrollBeginDrag: ({nativeEvent: {contentOffset}}: ScrollEvent) => {
      isHeld.current = true;
      moved.current = contentOffset;
      keepMoving();
      onStart?.();
    },
    onScrollEndDrag: ({nativeEvent: {contentOffset}}: ScrollEvent) => {
      isHeld.current = false;
      onRelease?.(contentOffset);
      settle(contentOffset);
    },
    onMomentumScrollBegin: keepMoving,
    onMomentumScrollEnd: ({nativeEvent: {contentOffset}}: ScrollEvent) => settle(contentOffset),
  };
};
