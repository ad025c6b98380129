import LottieView, {type AnimationObject} from 'lottie-react-native';
import {useImperativeHandle, useRef} from 'react';
import type {AnimationPlayerProps} from './animationPlayer.types';

/** Plays a vector animation that fills its box. */
export function AnimationPlayer({source, still: _, loop = false, ref, ...props}: AnimationPlayerProps) {
  const player = useRef<LottieView>(null);
  useImperativeHandle(ref, () => ({
    play: (from, to) => player.current?.play(from, to),
    pause: () => player.current?.pause(),
    reset: () => player.current?.reset(),
  }));
  return <LottieView {...props} ref={player} source={source as AnimationObject} loop={loop} resizeMode="cover" />;
}
