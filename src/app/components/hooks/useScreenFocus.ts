import {NavigationContext} from '@react-navigation/native';
import {useCallback, useContext, useEffect, useEffectEvent} from 'react';

/** Tells whether the component's page is the open one. What lies above the pages always is. */
export function useIsInFront() {
  const page = useContext(NavigationContext);
  return useCallback(() => !page || page.isFocused(), [page]);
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

/** Runs `onLeave` when another page comes before the component's page. */
export function useScreenBlur(onLeave: () => void) {
  const page = useContext(NavigationContext);
  const leave = useEffectEvent(onLeave);
  useEffect(() => page?.addListener('blur', () => leave()), [page]);
}
