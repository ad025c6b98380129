import {useEffect, useEffectEvent} from 'react';
import type {UseHeldTouch} from './heldTouch.types';

export const useHeldTouch: UseHeldTouch = (view, isHeld) => {
  const keep = useEffectEvent((event: TouchEvent) => {
    if (isHeld) event.preventDefault();
  });
  // It must be there before the finger comes: browsers decide then whether a page may keep it.
  useEffect(() => {
    const node = view.current as unknown as HTMLElement;
    const listener = (event: TouchEvent) => keep(event);
    node.addEventListener('touchmove', listener, {passive: false});
    return () => node.removeEventListener('touchmove', listener);
  }, [view]);
};
