import {useEffect, useState} from 'react';
import {Animated, type StyleProp, type ViewStyle} from 'react-native';
import {nativeDriver} from '@/app/components/kit/overlay/useEntrance';
import {createStyle, hSceneScale} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {GothamFont} from '@/app/components/kit/theme/fonts';
import {theme} from '@/app/components/kit/theme/theme';

const DELAY_MS = 300;
const POP_MS = 800;
const opacity = {inputRange: [0, 0.07, 0.5, 1], outputRange: [0, 0, 1, 1]};
const scale = {inputRange: [0, 0.05, 0.07, 0.5, 0.75, 1], outputRange: [1, 1, 0.5, 1.1, 0.85, 1]};

/** The name of a part, which pops up at the end of its line. */
export function WordBubble({word, style}: {word: string; style: StyleProp<ViewStyle>}) {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(progress, {toValue: 1, delay: DELAY_MS, duration: POP_MS, ...nativeDriver}).start();
    return () => progress.stopAnimation();
  }, [progress]);
  return (
    <Animated.View
      pointerEvents="none"
      style={[
        styles.bubble,
        style,
        {opacity: progress.interpolate(opacity), transform: [{scale: progress.interpolate(scale)}]},
      ]}>
      <Text numberOfLines={1} style={styles.word}>
        {word}
      </Text>
    </Animated.View>
  );
}

const styles = createStyle(
  {
    bubble: {
      ext: ['center'],
      position: 'absolute',
      height: 44,
      paddingHorizontal: 20,
      borderRadius: 22,
      backgroundColor: theme.fill_base,
      boxShadow: [{offsetX: 0, offsetY: 0, blurRadius: 8, color: 'rgba(0, 0, 0, 0.02)'}],
    },
    word: {...GothamFont.bold, fontSize: 24, lineHeight: 29, color: theme.text_color_medium},
  },
  hSceneScale,
);
