import {useCallback, useEffect, useLayoutEffect, useRef} from 'react';
import {useIsInFront, useScreenBlur, useScreenFocus} from '../hooks/useScreenFocus';
import type {OverlayHandle} from './showOverlay';

/**
 * Opens overlays that go with the component that opened them, and wait out of sight while another page lies above its
 * own, or while that waits for the next sign-in. A new one takes the place of the last.
 */
export function useOwnOverlay() {
  const open = useRef<Pick<OverlayHandle, 'sibling'>>(undefined);
  const close = useCallback(() => open.current?.sibling.destroy(), []);
  useEffect(() => close, [close]);
  const isInFront = useIsInFront();
  const isShown = useRef(false);
  const arrange = useCallback(() => open.current?.sibling.putAside(!isShown.current || !isInFront()), [isInFront]);
  // Of a page that waits for the next sign-in, only layout effects end.
  useLayoutEffect(() => {
    isShown.current = true;
    arrange();
    return () => {
      isShown.current = false;
      arrange();
    };
  }, [arrange]);
  useScreenBlur(() => open.current?.sibling.putAside(true));
  useScreenFocus(arrange);
  return useCallback(
    (show: () => Pick<OverlayHandle, 'sibling'>) => {
      close();
      open.current = show();
    },
    [close],
  );
}
