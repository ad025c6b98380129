import {useEffect, useRef} from 'react';
import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native';
import type {Offset, UseListMoves} from './listMoves.types';

/** A fling begins this soon after the finger has let go, or there is none. In ms. */
const FLING_STARTS_WITHIN = 10;

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

export const useListMoves: UseListMoves = (_list, {onRelease, onRest}) => {
  const isHeld = useRef(false);
  const stillness = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(stillness.current), []);

  // Phones tell the end of a scrolling by call too.
  const stand = (offset: Offset) => {
    if (!isHeld.current) return;
    isHeld.current = false;
    onRest?.(offset);
  };
  return {
    onScrollBeginDrag: () => {
      isHeld.current = true;
      clearTimeout(stillness.current);
    },
    onScrollEndDrag: ({nativeEvent: {contentOffset}}: ScrollEvent) => {
      onRelease?.(contentOffset);
      stillness.current = setTimeout(stand, FLING_STARTS_WITHIN, contentOffset);
    },
    onMomentumScrollBegin: () => clearTimeout(stillness.current),
    onMomentumScrollEnd: ({nativeEvent: {contentOffset}}: ScrollEvent) => stand(contentOffset),
  };
};
