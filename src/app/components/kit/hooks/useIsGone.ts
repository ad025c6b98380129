import {useCallback, useEffect, useRef} from 'react';

/**
 * Tells whether the component has gone, for what it does to itself after a wait:
 *
 * const isGone = useIsGone();
 * const askAgain = async () => {
 *   const isAllowed = await mayRecord();
 *   if (!isGone()) setAllowed(isAllowed);
 * };
 */
export function useIsGone() {
  const isGone = useRef(false);
  useEffect(() => {
    // While one develops, a changed file runs the effects of the same component anew.
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);
  return useCallback(() => isGone.current, []);
}
