import {useCallback, useRef, type DependencyList} from 'react';
import {useTimer} from './useTimer';

/** A call that waits until nobody has called for `ms`; the newest `run` then gets the last arguments. */
export function useDebounceFn<Args extends unknown[]>(
  run: (...args: Args) => void,
  ms: number,
  dependencies: DependencyList = [],
) {
  const latest = useRef(run);
  latest.current = run;
  const timer = useTimer();
  return useCallback(
    (...args: Args) => timer.start(() => latest.current(...args), ms),
    // eslint-disable-next-line react-hooks/exhaustive-deps, react-hooks/use-memo -- the caller says when others shall see a new function
    dependencies,
  );
}
