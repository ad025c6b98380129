import {useCallback, useRef} from 'react';
import {useScreenFocus} from '@/app/components/kit/hooks/useScreenFocus';
import {useIsLogin} from '@/models/passport/tokenModel';

/** Opens the booking sheet by itself, once, when the page it `isWanted` on has loaded and is the open one. */
export function useOpensBooking(isWanted: boolean, book: () => void) {
  const isDue = useIsLogin() && isWanted;
  const isDone = useRef(false);
  const latest = useRef(book);
  latest.current = book;
  useScreenFocus(
    useCallback(() => {
      if (isDue && !isDone.current) latest.current();
      isDone.current = isDue;
    }, [isDue]),
  );
}
