import {useEffect, useState, type ReactNode} from 'react';
import {Animated, Easing, useWindowDimensions, View, type StyleProp, type ViewStyle} from 'react-native';
import {PageDirection} from '@/constants/tests';
import {nativeDriver} from '../../../kit/overlay/useEntrance';
import {createStyle} from '../../../kit/style/createStyle';

type Props = {pageDirection?: PageDirection; style?: StyleProp<ViewStyle>; children: ReactNode};

/** Each question comes in from the side that the child turned to. */
export function QuestionSlideFrame({pageDirection = PageDirection.Next, style, children}: Props) {
  const {width} = useWindowDimensions();
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const slide = Animated.timing(progress, {toValue: 1, duration: 180, easing: Easing.linear, ...nativeDriver});
    slide.start();
    return () => slide.stop();
  }, [progress]);
  const start = pageDirection === PageDirection.Previous ? -width : width;
  const translateX = progress.interpolate({inputRange: [0, 1], outputRange: [start, 0]});
  return (
    <View style={styles.frame}>
      <Animated.View style={[styles.page, style, {opacity: progress, transform: [{translateX}]}]}>
        {children}
      </Animated.View>
    </View>
  );
}

const styles = createStyle({
  frame: {flex: 1, overflow: 'hidden'},
  page: {flex: 1},
});
