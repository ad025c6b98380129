import {useRef} from 'react';
import {useAppState} from '@/app/components/hooks/useAppState';
import {nowSeconds} from '@/utils/dates';

/** Calls back when the app returns to the front after at least `leastMs` away, so that a page can load anew. */
export function useForegroundRefresh(onReturn: () => void, leastMs: number = 60_000) {
  const leftAt = useRef(-1);
  useAppState(hasReturned => {
    if (!hasReturned) {
      leftAt.current = nowSeconds();
    } else if (leftAt.current >= 0 && (nowSeconds() - leftAt.current) * 1000 >= leastMs) {
      leftAt.current = -1;
      onReturn();
    }
  });
}
