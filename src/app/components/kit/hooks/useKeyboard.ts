import {useEffect, useEffectEvent} from 'react';
import {onKeyboard} from '@/platform/keyboard';

/** Hears when the software keyboard has come, with its height, and when it has gone. */
export function useKeyboard(onChange: (isShown: boolean, height?: number) => void) {
  const changed = useEffectEvent(onChange);
  useEffect(() => onKeyboard(changed), []);
}
