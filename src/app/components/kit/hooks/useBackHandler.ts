import {useEffect, useEffectEvent} from 'react';
import {back} from '@/platform/back';
import {useIsInFront} from './useScreenFocus';

/**
 * Asks `handler` at each press of the phone's back button while the component is mounted and `isActive`; true uses the
 * press up. Whoever became active last is asked first. A page is asked only while it is the open one.
 */
export function useBackHandler(handler: () => boolean, isActive = true) {
  const isInFront = useIsInFront();
  const press = useEffectEvent(() => isInFront() && handler());
  useEffect(() => (isActive ? back.onBack(() => press()) : undefined), [isActive]);
}
