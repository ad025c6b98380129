import {NavigationContext} from '@react-navigation/native';
import {act} from '@testing-library/react';
import type {PropsWithChildren} from 'react';

/** A page around what is tested. Another page can `cover` it, and `uncover` brings it back to the front. */
export function makePage(isInFront = true) {
  const listeners = new Set<readonly [event: string, listener: () => void]>();
  const navigation = {
    isFocused: () => isInFront,
    addListener: (...entry: [event: string, listener: () => void]) => {
      listeners.add(entry);
      return () => listeners.delete(entry);
    },
  };
  const turn = (toFront: boolean) => {
    isInFront = toFront;
    const event = toFront ? 'focus' : 'blur';
    act(() => listeners.forEach(([name, listener]) => name === event && listener()));
  };
  return {
    Page: ({children}: PropsWithChildren) => (
      <NavigationContext value={navigation as never}>{children}</NavigationContext>
    ),
    cover: () => turn(false),
    uncover: () => turn(true),
  };
}
