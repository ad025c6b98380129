import {useEffect, useEffectEvent} from 'react';
import {Dimensions, type ScaledSize} from 'react-native';

export type HeldAs = 'PORTRAIT' | 'LANDSCAPE';

const heldAs = ({width, height}: ScaledSize): HeldAs => (width > height ? 'LANDSCAPE' : 'PORTRAIT');

/** Hears how the phone is held each time it has been turned. */
export function useTurn(onTurn: (held: HeldAs) => void) {
  const turned = useEffectEvent(onTurn);
  useEffect(() => {
    let last = heldAs(Dimensions.get('window'));
    const subscription = Dimensions.addEventListener('change', ({window}) => {
      const now = heldAs(window);
      if (now === last) return;
      last = now;
      turned(now);
    });
    return () => subscription.remove();
  }, []);
}
