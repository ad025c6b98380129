import {useCallback, useEffect, useRef, useState, type DependencyList} from 'react';
import {log} from '@/utils/log';

/**
 * Runs a screen's loader when it opens and whenever one of `dependencies` changes. The flags go to `BasePage`:
 *
 * const {loading, ready, netError, onRetryFetch} = useFetch(() => lessonListModel.load(courseId), [courseId]);
 *
 * Only the newest run counts: an answer that comes after a retry, a change or the screen's end is dropped.
 */
export function useFetch<Result>(
  load?: () => Promise<Result>,
  dependencies: DependencyList = [],
  onSuccess?: (result: Result) => void,
) {
  const [state, setState] = useState({loading: true, ready: false, netError: false});
  const latest = useRef({load, onSuccess});
  latest.current = {load, onSuccess};
  const newestRun = useRef(0);

  const onRetryFetch = useCallback(async () => {
    const fetch = latest.current.load;
    if (!fetch) return;
    newestRun.current += 1;
    const run = newestRun.current;
    const isNewest = () => run === newestRun.current;
    setState(({netError}) => ({loading: true, ready: false, netError}));
    try {
      const result = await fetch();
      if (!isNewest()) return;
      latest.current.onSuccess?.(result);
      setState({loading: false, ready: true, netError: false});
    } catch (error) {
      log('use fetch error=', error);
      if (isNewest()) setState({loading: false, ready: false, netError: true});
    }
  }, []);

  useEffect(() => {
    onRetryFetch();
    return () => {
      newestRun.current += 1;
    };
    // eslint-disable-next-line react-hooks/exhaustive-deps -- the caller names what the loader depends on
  }, dependencies);

  return {...state, onRetryFetch};
}
