import {useAppLifecycle} from './useAppLifecycle';

/** On phones it is there from the start: a tapped message may be what opened the app. */
export function AppLifecycle() {
  useAppLifecycle();
  return null;
}
