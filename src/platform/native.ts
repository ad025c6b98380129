import {NativeEventEmitter, NativeModules as modules} from 'react-native';
import type {NativeModule, NativeModules} from './native.types';

/** A module of the app's own native side, or nothing in a build that lacks it. Ask each time it is needed. */
export const nativeModule = <Name extends keyof NativeModules>(name: Name): NativeModule<Name> | undefined =>
  // For a module that it lacks a phone answers null.
  modules[name] ?? undefined;

/** Listens to what a native module reports, until the returned function is called. */
export function onNativeEvent<Payload>(name: keyof NativeModules, event: string, listener: (payload: Payload) => void) {
  if (!modules[name]) return () => undefined;
  const subscription = new NativeEventEmitter(modules[name]).addListener(event, listener as (event: unknown) => void);
  return () => subscription.remove();
}
