import {useCallback, useEffect, useRef, type ReactElement} from 'react';
import {showOverlay, type OverlayHandle} from '@/app/components/kit/overlay/showOverlay';

/** Opens what belongs to one card: one menu or sheet at a time, which goes with the card. */
export function useCardOverlay() {
  const open = useRef<OverlayHandle>(undefined);
  useEffect(() => () => open.current?.sibling.destroy(), []);
  return useCallback((draw: (remove: () => void) => ReactElement) => {
    if (open.current && !open.current.isDestroy) return;
    open.current = showOverlay(draw);
  }, []);
}
