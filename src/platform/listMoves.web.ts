import {useEffect, useEffectEvent} from 'react';
import type {Offset, UseListMoves} from './listMoves.types';

/** A browser without an event for it counts a list as still after so long without a movement. In ms. */
const STILL_AFTER = 120;

/** What a hand does to move a list. */
const TAKES_HOLD = ['touchstart', 'mousedown', 'wheel', 'keydown'];

/** Lists of react-native-web tell nothing of drags and flings, so the browser's own events are heard. */
export const useListMoves: UseListMoves = (list, {onRelease, onRest}) => {
  const release = useEffectEvent((offset: Offset) => onRelease?.(offset));
  const rest = useEffectEvent((offset: Offset) => onRest?.(offset));
  useEffect(() => {
    const node = list.current?.getScrollableNode() as HTMLElement | undefined;
    if (!node) return undefined;
    const listeners = new AbortController();
    const hear = (events: string[], listener: () => void) =>
      events.forEach(event => node.addEventListener(event, listener, {signal: listeners.signal, passive: true}));
    const offset = () => ({x: node.scrollLeft, y: node.scrollTop});
    let isHeld = false;
    let hasMoved = false;
    let stillness: ReturnType<typeof setTimeout>;

    const stand = () => {
      if (!isHeld || !hasMoved) return;
      isHeld = hasMoved = false;
      rest(offset());
    };
    hear(TAKES_HOLD, () => {
      isHeld = true;
    });
    hear(['scroll'], () => {
      hasMoved = isHeld;
      if ('onscrollend' in window) return;
      clearTimeout(stillness);
      stillness = setTimeout(stand, STILL_AFTER);
    });
    hear(['scrollend'], stand);
    hear(['touchend', 'mouseup'], () => hasMoved && release(offset()));
    return () => {
      clearTimeout(stillness);
      listeners.abort();
    };
  }, [list]);
  return {};
};
