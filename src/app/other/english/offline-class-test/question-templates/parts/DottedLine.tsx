import {useEffect, useState} from 'react';
import {Animated, StyleSheet, View} from 'react-native';
import {createStyle, hSceneScale, toSceneScale} from '@/app/components/kit/style/createStyle';
import type {Point} from '@/models/test/testRecords';

const DELAY_MS = 100;
const GROW_MS = 200;
/** From one dot to the next. */
const STEP = 11 * hSceneScale;
const HEIGHT = toSceneScale(5, hSceneScale);

type Props = {from: Point; to: Point; color?: string};

/** A row of dots that grows from one point to another, in units of the screen. */
export function DottedLine({from, to, color = '#000000'}: Props) {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(progress, {toValue: 1, delay: DELAY_MS, duration: GROW_MS, useNativeDriver: false}).start();
    return () => progress.stopAnimation();
  }, [progress]);
  const length = Math.hypot(to.x - from.x, to.y - from.y);
  const rotate = `${Math.atan2(to.y - from.y, to.x - from.x)}rad`;
  const width = progress.interpolate({inputRange: [0, 1], outputRange: [0, length]});
  return (
    <Animated.View
      style={[styles.line, {left: from.x, top: from.y - HEIGHT / 2, width, transform: [{rotate}]}]}
      pointerEvents="none">
      {Array.from({length: Math.ceil(length / STEP)}, (_, index) => (
        <View key={index} style={[dots.dot, {left: index * STEP, backgroundColor: color}]} />
      ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  line: {position: 'absolute', height: HEIGHT, overflow: 'hidden', transformOrigin: 'left'},
});
const dots = createStyle({dot: {position: 'absolute', width: 6, height: 5, borderRadius: 2.5}}, hSceneScale);
