import {useCallback, useEffect, useRef, type DependencyList} from 'react';

/** A call that waits until nobody has called for `ms`; the newest `run` then gets the last arguments. */
export function useDebounceFn<Args extends unknown[]>(
  run: (...args: Args) => void,
  ms: number,
  dependencies: DependencyList = [],
) {
  const latest = useRef(run);
  latest.current = run;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return useCallback(
    (...args: Args) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => latest.current(...args), ms);
    },
    // eslint-disable-next-line react-hooks/exhaustive-deps, react-hooks/use-memo -- the caller says when others shall see a new function
    dependencies,
  );
}
