import {useEffect, useEffectEvent, useState} from 'react';
import {Animated, StyleSheet, View} from 'react-native';
import {useTimers} from '@/app/components/kit/hooks/useTimers';
import {LottieView} from '@/app/components/kit/lottie-view/LottieView';
import {nativeDriver} from '@/app/components/kit/overlay/useEntrance';
import {createStyle, hSceneScale} from '@/app/components/kit/style/createStyle';
import {playEncourageSound, starSound} from '@/app/components/sounds/school-test-sounds/sounds';
import {usePraise} from '@/app/components/sounds/school-test-sounds/usePraise';
import {StarRow, starsStandAfterMs} from '@/app/components/tests/school-test-result/StarRow';
import saucer from '@/art/animations/starSaucerAnimation.json';
import {FlyingStar} from './FlyingStar';

const STAR_SOUND_AFTER_MS = 150;
const FADE_AFTER_MS = 100;
const FADE_MS = 200;
const NEXT_AFTER_MS = 1200;

type Props = {
  starCount?: number;
  /** The stars have left: the next question may come. */
  onNextQuestion: () => void;
  /** The saucer has taken them away. */
  onAnimationFinish: () => void;
};

/** Shows how many stars the child gets for a question. A flying saucer then collects them. */
export function StarOverlay({starCount = 1, onNextQuestion, onAnimationFinish}: Props) {
  const praise = usePraise();
  const timers = useTimers();
  const [isFlying, setFlying] = useState(false);
  const [rowOpacity] = useState(() => new Animated.Value(1));
  const fly = useEffectEvent(() => {
    setFlying(true);
    Animated.timing(rowOpacity, {toValue: 0, delay: FADE_AFTER_MS, duration: FADE_MS, ...nativeDriver}).start();
    timers.after(NEXT_AFTER_MS, onNextQuestion);
  });
  useEffect(() => {
    praise(() => playEncourageSound(starCount));
    timers.after(STAR_SOUND_AFTER_MS, () => praise(() => starSound(starCount)));
    timers.after(starsStandAfterMs(starCount), () => fly());
    return timers.clear;
  }, [praise, timers, starCount]);

  return (
    <View style={styles.layer}>
      <Animated.View style={{opacity: rowOpacity}}>
        <StarRow starCount={starCount} size="large" />
      </Animated.View>
      {isFlying && (
        <>
          {[0, 1, 2].slice(0, starCount).map(place => (
            <FlyingStar key={place} place={place} />
          ))}
          <LottieView
            lottieSource={saucer}
            lottieProps={{autoPlay: true, loop: false, onAnimationFinish}}
            style={styles.saucer}
          />
        </>
      )}
    </View>
  );
}

const styles = createStyle(
  {
    layer: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', zIndex: 10},
    saucer: {position: 'absolute', top: 12, right: 0, width: 88, height: 70},
  },
  hSceneScale,
);
