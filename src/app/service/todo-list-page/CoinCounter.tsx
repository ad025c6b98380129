import type {Ref} from 'react';
import {Animated, View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {GothamFont} from '@/app/components/kit/theme/fonts';
import {theme} from '@/app/components/kit/theme/theme';
import coin from '@/art/badge/coin.svg';
import {useModel} from '@/models/core/Model';
import {myCoinModel} from '@/models/mall/myCoinModel';
import {Picture} from '@/platform/Picture';

type Props = {
  /** Where collected coins fly to. */
  coinRef: Ref<View>;
  /** From 0 to 10 while new coins come in. */
  pulse: Animated.Value;
};

/** The coins that the child has. */
export function CoinCounter({coinRef, pulse}: Props) {
  const {totalLeft, isKnown} = useModel(myCoinModel);
  const scale = pulse.interpolate({inputRange: [0, 5, 10], outputRange: [1, 0.5, 1]});
  if (!isKnown) return null;
  return (
    <View aria-live="polite" style={styles.counter}>
      <View ref={coinRef}>
        <Picture source={coin} style={styles.coin} />
      </View>
      <Animated.Text allowFontScaling={false} style={[styles.total, {transform: [{scale}]}]}>
        {totalLeft.toLocaleString('en')}
      </Animated.Text>
    </View>
  );
}

const styles = createStyle({
  counter: {
    flexDirection: 'row',
    alignItems: 'center',
    position: 'absolute',
    right: 16,
    height: 28,
    paddingHorizontal: 8,
    borderRadius: 14,
    gap: 6,
    backgroundColor: theme.fill_amber,
  },
  coin: {width: 20, height: 20},
  total: {...GothamFont.bold, fontSize: 14, lineHeight: 20, color: theme.text_color_strong},
});
