import {useCallback, useEffect, useRef} from 'react';
import type {OverlayHandle} from './showOverlay';

/** Opens overlays that go with the component that opened them. A new one takes the place of the last. */
export function useOwnOverlay() {
  const open = useRef<Pick<OverlayHandle, 'sibling'>>(undefined);
  const close = useCallback(() => open.current?.sibling.destroy(), []);
  useEffect(() => close, [close]);
  return useCallback(
    (show: () => Pick<OverlayHandle, 'sibling'>) => {
      close();
      open.current = show();
    },
    [close],
  );
}
