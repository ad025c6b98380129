import {NativeEventEmitter, NativeModules} from 'react-native';

/** A module of the app's own native side, or nothing in a build that lacks it. Ask each time it is needed. */
export const nativeModule = <T extends object>(name: string): Partial<T> | undefined => NativeModules[name];

/** Listens to what a native module reports, until the returned function is called. */
export function onNativeEvent<Payload>(name: string, event: string, listener: (payload: Payload) => void) {
  if (!NativeModules[name]) return () => undefined;
  const subscription = new NativeEventEmitter(NativeModules[name]).addListener(
    event,
    listener as (event: unknown) => void,
  );
  return () => subscription.remove();
}
