import {useCallback, useRef, type DependencyList} from 'react';
import {throttle} from '@/utils/pacing';

/** Runs the newest `run` at most once in `ms`; calls in between are dropped. */
export function useThrottleFn<Args extends unknown[]>(
  run: (...args: Args) => void,
  ms: number,
  dependencies: DependencyList = [],
) {
  const latest = useRef(run);
  latest.current = run;
  const throttled = useRef<(...args: Args) => void>(undefined);
  throttled.current ??= throttle((...args: Args) => latest.current(...args), ms);
  // eslint-disable-next-line react-hooks/exhaustive-deps, react-hooks/use-memo -- the caller decides when the returned function changes
  return useCallback((...args: Args) => throttled.current?.(...args), dependencies);
}
