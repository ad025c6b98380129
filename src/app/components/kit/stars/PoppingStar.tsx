import {useEffect, useState} from 'react';
import {Animated, Easing, type ImageSourcePropType, type ImageStyle, type StyleProp} from 'react-native';
import {Picture} from '@/platform/Picture';
import {nativeDriver} from '../overlay/useEntrance';

type Props = {
  source: ImageSourcePropType;
  delayMs: number;
  ms: number;
  bounciness: number;
  isAbove?: boolean;
  style: StyleProp<ImageStyle>;
};

/** Grows out of nothing once, when it is first shown. */
export function PoppingStar({source, delayMs, ms, bounciness, isAbove, style}: Props) {
  const [size] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const pop = {toValue: 1, delay: delayMs, duration: ms, easing: Easing.elastic(bounciness), ...nativeDriver};
    Animated.timing(size, pop).start();
    return () => size.stopAnimation();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- it comes once, as it was first shown
  }, []);
  const place = isAbove && ({position: 'absolute', top: 0, left: 0} as const);
  return (
    <Animated.View style={[place, {opacity: size, transform: [{scale: size}]}]}>
      <Picture source={source} style={style} />
    </Animated.View>
  );
}
