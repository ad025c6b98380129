import {useCallback, useEffect, useRef} from 'react';
import {useScreenBlur, useScreenFocus} from '../hooks/useScreenFocus';
import type {OverlayHandle} from './showOverlay';

/**
 * Opens overlays that go with the component that opened them, and wait out of sight while another page lies above its
 * own. A new one takes the place of the last.
 */
export function useOwnOverlay() {
  const open = useRef<Pick<OverlayHandle, 'sibling'>>(undefined);
  const close = useCallback(() => open.current?.sibling.destroy(), []);
  useEffect(() => close, [close]);
  useScreenBlur(() => open.current?.sibling.putAside(true));
  useScreenFocus(useCallback(() => open.current?.sibling.putAside(false), []));
  return useCallback(
    (show: () => Pick<OverlayHandle, 'sibling'>) => {
      close();
      open.current = show();
    },
    [close],
  );
}
