import {useEffect, useState, type ReactNode} from 'react';
import {Animated, Easing, StyleSheet, View} from 'react-native';
import {nativeDriver} from '@/app/components/kit/overlay/useEntrance';
import {useStageSize} from '@/app/components/kit/stage/Stage';
import {prefersStillness} from '@/platform/motion';

const SLIDE_MS = 300;

type Props = {
  count: number;
  index: number;
  isAnimated: boolean;
  children: (place: number) => ReactNode;
};

/** Questions side by side, each as large as the stage. Only the current one and its neighbours are there. */
export function QuestionStrip({count, index, isAnimated, children}: Props) {
  const {width, height} = useStageSize();
  const [place] = useState(() => new Animated.Value(index));
  useEffect(() => {
    const slide = Animated.timing(place, {
      toValue: index,
      duration: isAnimated && !prefersStillness() ? SLIDE_MS : 0,
      easing: Easing.out(Easing.quad),
      ...nativeDriver,
    });
    slide.start();
    return () => slide.stop();
  }, [place, index, isAnimated]);
  const translateX = Animated.multiply(place, -width);
  return (
    <Animated.View style={[StyleSheet.absoluteFill, {transform: [{translateX}]}]}>
      {Array.from({length: count}, (_, question) => question)
        .filter(question => Math.abs(question - index) <= 1)
        .map(question => (
          <View
            key={question}
            aria-hidden={question !== index}
            pointerEvents={question === index ? 'auto' : 'none'}
            style={[styles.question, {left: question * width, width, height}]}>
            {children(question)}
          </View>
        ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({question: {position: 'absolute', top: 0, overflow: 'hidden'}});
