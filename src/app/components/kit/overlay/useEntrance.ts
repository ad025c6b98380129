import {useEffect, useRef, useState} from 'react';
import {Animated, Easing} from 'react-native';
import {device} from '@/platform/device';

/**
 * Opacity and movement run on the phone's animation thread. A browser has none, and there lists would wait for the end of
 * the movement before they draw their next rows.
 */
export const nativeDriver = {useNativeDriver: !device.isBrowser, isInteraction: false};

type Options = {
  isAnimated?: boolean;
  enterMs?: number;
  /** Waits before it comes in, for what it follows to settle. */
  delayMs?: number;
  leaveMs?: number;
  easing?: (time: number) => number;
  leaveEasing?: (time: number) => number;
  onLeft: () => void;
};

/**
 * The value from 0 to 1 by which an overlay comes in, and the call that takes it out again; `onLeft` follows at the end.
 * `isLeaving` tells that this has begun, so that a second tap does nothing.
 */
export function useEntrance({
  isAnimated = true,
  enterMs = 300,
  delayMs = 0,
  leaveMs = 300,
  easing,
  leaveEasing = Easing.inOut(Easing.ease),
  onLeft,
}: Options) {
  const [value] = useState(() => new Animated.Value(isAnimated ? 0 : 1));
  const isLeaving = useRef(false);

  useEffect(() => {
    if (isAnimated)
      Animated.timing(value, {toValue: 1, duration: enterMs, delay: delayMs, easing, ...nativeDriver}).start();
    return () => value.stopAnimation();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- it comes in once, as it was opened
  }, []);

  const leave = () => {
    if (isLeaving.current) return;
    isLeaving.current = true;
    Animated.timing(value, {toValue: 0, duration: leaveMs, easing: leaveEasing, ...nativeDriver}).start(onLeft);
  };
  return {progress: value, leave, isLeaving};
}
