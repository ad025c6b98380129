import {useEffect, useEffectEvent, useState} from 'react';
import {Animated, Easing, View} from 'react-native';
import {LottieView} from '@/app/components/kit/lottie-view/LottieView';
import {OverlayFrame} from '@/app/components/kit/overlay/OverlayFrame';
import {showOverlay} from '@/app/components/kit/overlay/showOverlay';
import {nativeDriver} from '@/app/components/kit/overlay/useEntrance';
import {createStyle, toSceneScale} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import reading from '@/art/animations/mascotLoadingAnimation.json';
import still from '@/art/mascot/loading.svg';
import {useText} from '@/localization/catalogue';

const FILL_MS = 1000;
const FULL_MS = 600;
const BAR_WIDTH = 230;
const LOOP = {autoPlay: true, loop: true, still};

function LoadingScreen({onFinished}: {onFinished: () => void}) {
  const text = useText();
  const [offset] = useState(() => new Animated.Value(-toSceneScale(BAR_WIDTH)));
  const finish = useEffectEvent(onFinished);
  useEffect(() => {
    const filling = Animated.timing(offset, {toValue: 0, duration: FILL_MS, easing: Easing.linear, ...nativeDriver});
    filling.start();
    const timer = setTimeout(() => finish(), FILL_MS + FULL_MS);
    return () => {
      filling.stop();
      clearTimeout(timer);
    };
  }, [offset]);
  return (
    <OverlayFrame name={text.test.fluencyLoading} style={styles.screen}>
      <LottieView lottieSource={reading} lottieProps={LOOP} style={styles.mascot} />
      <View style={styles.bar}>
        <Animated.View style={[styles.fill, {transform: [{translateX: offset}]}]} />
      </View>
      <Text style={styles.text}>{text.test.fluencyLoading}</Text>
    </OverlayFrame>
  );
}

/** A short loading screen before the child hears its own reading. */
export const FluencyLoading = {
  show: (onFinished: () => void) =>
    showOverlay(remove => (
      <LoadingScreen
        onFinished={() => {
          onFinished();
          remove();
        }}
      />
    )),
};

const styles = createStyle({
  screen: {ext: ['center'], backgroundColor: 'rgba(0, 0, 0, 0.6)'},
  mascot: {width: 162, height: 162, marginTop: -200, marginBottom: 32},
  bar: {width: BAR_WIDTH, height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: 'rgba(0, 0, 0, 0.08)'},
  fill: {width: BAR_WIDTH, height: 6, borderRadius: 3, backgroundColor: theme.brandPrimary},
  text: {marginTop: 4, fontSize: 14, lineHeight: 20, color: theme.text_color_inverse},
});
