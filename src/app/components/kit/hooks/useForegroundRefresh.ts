import {useRef} from 'react';
import {msSince, thisMoment, type Moment} from '@/utils/clock';
import {useAppState} from './useAppState';

/** Calls back when the app returns to the front after at least `leastMs` away, so that a page can load anew. */
export function useForegroundRefresh(onReturn: () => void, leastMs: number = 60_000) {
  const leftAt = useRef<Moment>(undefined);
  useAppState(hasReturned => {
    if (!hasReturned) {
      leftAt.current = thisMoment();
    } else if (leftAt.current && msSince(leftAt.current) >= leastMs) {
      leftAt.current = undefined;
      onReturn();
    }
  });
}
