import {useEffect, useState} from 'react';

const SHORT_MS = 500;

/** Work that ends soon needs no spinner. */
export function useLongWait(isWaiting: boolean) {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    if (!isWaiting) return undefined;
    const timer = setTimeout(() => setLong(true), SHORT_MS);
    return () => {
      clearTimeout(timer);
      setLong(false);
    };
  }, [isWaiting]);
  return isLong;
}
