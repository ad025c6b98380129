import {NavigationContext} from '@react-navigation/native';
import {useCallback, useContext, useEffect, useEffectEvent, useRef, useSyncExternalStore} from 'react';

/** Tells whether the component's page is the open one. What lies above the pages always is. */
export function useIsInFront() {
  const page = useContext(NavigationContext);
  return useCallback(() => !page || page.isFocused(), [page]);
}

/** The same for what is drawn, which follows. */
export function useIsOpenPage() {
  const page = useContext(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const stops = [page?.addListener('focus', onChange), page?.addListener('blur', onChange)];
      return () => stops.forEach(stop => stop?.());
    },
    [page],
  );
  return useSyncExternalStore(subscribe, useIsInFront());
}

/** Runs `onFocus` each time its page comes to the front, and when `onFocus` changes there. */
export function useScreenFocus(onFocus: () => void) {
  const page = useContext(NavigationContext);
  const isInFront = useIsInFront();
  useEffect(() => {
    if (isInFront()) onFocus();
    return page?.addListener('focus', onFocus);
  }, [page, isInFront, onFocus]);
}

/**
 * For what follows a late answer and wants to be seen or heard, such as a dialog: it comes at once, or when its page is
 * the open one again. Of several that wait, the last one comes.
 *
 * const whenInFront = useWhenInFront();
 * useFetch(load, [], {onSuccess: () => whenInFront(() => Alert.show({content}))});
 */
export function useWhenInFront() {
  const isInFront = useIsInFront();
  const waiting = useRef<() => void>(undefined);
  useScreenFocus(
    useCallback(() => {
      const act = waiting.current;
      waiting.current = undefined;
      act?.();
    }, []),
  );
  return useCallback(
    (act: () => void) => {
      if (isInFront()) act();
      else waiting.current = act;
    },
    [isInFront],
  );
}

/** Runs `onLeave` when another page comes before the component's page. */
export function useScreenBlur(onLeave: () => void) {
  const page = useContext(NavigationContext);
  const leave = useEffectEvent(onLeave);
  useEffect(() => page?.addListener('blur', () => leave()), [page]);
}
