import {useEffect, useState} from 'react';
import {Animated} from 'react-native';
import {useText} from '@/localization/catalogue';
import {nativeDriver} from '../../kit/overlay/useEntrance';
import {createStyle} from '../../kit/style/createStyle';
import {Text} from '../../kit/text/Text';
import {theme} from '../../kit/theme/theme';

const STEP_MS = 600;
const DOTS = '...';

/** Says that the score is on its way. Its line is always there. */
export function RecognizingIndicator({visible}: {visible: boolean}) {
  const {recognizingText} = useText().test;
  const [opacity] = useState(() => new Animated.Value(0));
  const [step, setStep] = useState(0);
  useEffect(() => {
    Animated.spring(opacity, {toValue: Number(visible), ...nativeDriver}).start();
    if (!visible) return undefined;
    const timer = setInterval(() => setStep(before => before + 1), STEP_MS);
    return () => clearInterval(timer);
  }, [opacity, visible]);
  const count = (step % DOTS.length) + 1;
  return (
    <Animated.View role="status" style={[styles.line, {opacity}]}>
      {visible && (
        <Text style={styles.text}>
          {recognizingText}
          {DOTS.slice(0, count)}
          <Text style={styles.rest}>{DOTS.slice(count)}</Text>
        </Text>
      )}
    </Animated.View>
  );
}

const styles = createStyle({
  line: {alignItems: 'center', height: 24},
  text: {fontSize: 14, lineHeight: 24, color: theme.text_color_normal},
  rest: {color: 'transparent'},
});
