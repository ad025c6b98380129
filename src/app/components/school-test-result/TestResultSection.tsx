import ArrowRight from 'lucide-react-native/icons/arrow-right';
import RotateCcw from 'lucide-react-native/icons/rotate-ccw';
import {useEffect, useRef, useState} from 'react';
import {Animated, Easing, StyleSheet, View} from 'react-native';
import {usePageNavigation} from '@/app/navigation/usePageNavigation';
import cheer from '@/art/animations/mascotCheerAnimation.json';
import {useText} from '@/localization/catalogue';
import {useModel} from '@/models/core/Model';
import {testModel} from '@/models/test/testModel';
import {prefersStillness} from '@/platform/motion';
import {CloseButton} from '../kit/close-button/CloseButton';
import {useAudible} from '../kit/hooks/useAudible';
import {LineIcon, type LucideIcon} from '../kit/icon/LineIcon';
import {signName} from '../kit/icon/signNames';
import {LottieView} from '../kit/lottie-view/LottieView';
import {nativeDriver} from '../kit/overlay/useEntrance';
import {createStyle, toSceneScale} from '../kit/style/createStyle';
import {theme} from '../kit/theme/theme';
import {TouchableOpacity} from '../kit/touchable-opacity/TouchableOpacity';
import {completeWinSound} from '../school-test-sounds/sounds';
import {nextCategory} from './nextCategory';
import type {SchoolTestPart} from './schoolTestPart';

const ENTRANCE_MS = 2000;
const SOUND_AFTER_MS = 200;
const NEXT_AFTER_MS = 4000;

type RoundProps = {
  icon: LucideIcon;
  label: string;
  fill: string;
  edge: string;
  entrance: Animated.Value;
  /** When it comes, in tenths of the entrance. */
  at: number;
  onPress: () => void;
};

/** Rises into its place, a little too far at first. */
function RoundButton({icon, label, fill, edge, entrance, at, onPress}: RoundProps) {
  const rise = entrance.interpolate({
    inputRange: [0, at, at + 2, at + 3.5, at + 4.3, 10],
    outputRange: [50, 50, -8, 5, 0, 0].map(value => toSceneScale(value)),
  });
  const opacity = entrance.interpolate({inputRange: [0, at, at + 1.5, 10], outputRange: [0, 0, 1, 1]});
  return (
    <Animated.View style={{opacity, transform: [{translateY: rise}]}}>
      <TouchableOpacity
        aria-label={label}
        style={[styles.round, {backgroundColor: fill, borderBottomColor: edge}]}
        onPress={onPress}>
        <LineIcon icon={icon} size={32} color={theme.text_color_inverse} />
      </TouchableOpacity>
    </Animated.View>
  );
}

/**
 * Celebrates that a video or a book of a school's test is done, over the page that has shown it. The child does it again
 * or goes on to the next part, which also follows by itself.
 */
export function TestResultSection({onAgainPress, ...part}: SchoolTestPart & {onAgainPress: () => void}) {
  const text = useText();
  const {goBack, replace} = usePageNavigation();
  const next = useModel(testModel, ({testInfo}) => nextCategory(testInfo.tests, part.category));
  const isDecided = useRef(false);
  const decide = (act: () => void) => {
    if (isDecided.current) return;
    isDecided.current = true;
    act();
  };
  const leave = () => decide(goBack);
  const goOn = () =>
    next ? decide(() => void replace('OfflineTestTranslatePage', {...part, category: next})) : leave();
  const latest = useRef(goOn);
  latest.current = goOn;

  const isAudible = useAudible(() => undefined);
  const [entrance] = useState(() => new Animated.Value(prefersStillness() ? 10 : 0));
  useEffect(() => {
    const easing = Easing.inOut(Easing.quad);
    Animated.timing(entrance, {toValue: 10, duration: ENTRANCE_MS, easing, ...nativeDriver}).start();
    const timers = [
      setTimeout(() => isAudible() && completeWinSound(), SOUND_AFTER_MS),
      setTimeout(() => latest.current(), NEXT_AFTER_MS),
    ];
    return () => {
      timers.forEach(clearTimeout);
      entrance.stopAnimation();
    };
  }, [entrance, isAudible]);

  return (
    <View style={[StyleSheet.absoluteFill, styles.veil]}>
      <LottieView lottieSource={cheer} lottieProps={{autoPlay: true, loop: true, speed: 0.8}} style={styles.mascot} />
      <View style={styles.buttons}>
        <RoundButton
          icon={RotateCcw}
          label={signName('again')}
          fill={theme.brandPink}
          edge={theme.amber_deep}
          entrance={entrance}
          at={3}
          onPress={onAgainPress}
        />
        <RoundButton
          icon={ArrowRight}
          label={text.test.nextPage}
          fill={theme.brandPrimary}
          edge={theme.sky_deep}
          entrance={entrance}
          at={5}
          onPress={goOn}
        />
      </View>
      <CloseButton onPress={leave} />
    </View>
  );
}

const styles = createStyle({
  veil: {alignItems: 'center', backgroundColor: 'rgba(0, 0, 0, 0.6)'},
  mascot: {width: 375, height: 210, marginTop: 32},
  buttons: {position: 'absolute', bottom: 46, flexDirection: 'row', gap: 141},
  round: {ext: ['center'], width: 64, height: 64, borderRadius: 32, borderBottomWidth: 4},
});
