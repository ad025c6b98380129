import {LinearGradient} from 'expo-linear-gradient';
import {Animated, StyleSheet} from 'react-native';
import {chain} from '@/localization/catalogue';
import {useBackHandler} from '../hooks/useBackHandler';
import {Mask} from '../overlay/Mask';
import {OverlayFrame} from '../overlay/OverlayFrame';
import {useEntrance} from '../overlay/useEntrance';
import {createStyle, toSceneScale} from '../style/createStyle';
import {Text} from '../text/Text';
import {GothamFont} from '../theme/fonts';
import {theme} from '../theme/theme';
import {TouchableOpacity} from '../touchable-opacity/TouchableOpacity';

/** From the fastest at the top to the slowest. */
export const VIDEO_RATES = [
  {value: 2, title: '2.0X'},
  {value: 1.5, title: '1.5X'},
  {value: 1.25, title: '1.25X'},
  {value: 1, title: '1.0X'},
  {value: 0.75, title: '0.75X'},
  {value: 0.5, title: '0.5X'},
];

type Props = {rate: number; onSelect: (rate: number) => void; onClose: () => void};

/** The speeds of a video, in a panel at the right edge. */
export function RateMenu({rate, onSelect, onClose}: Props) {
  const {progress, leave} = useEntrance({enterMs: 300, leaveMs: 150, onLeft: onClose});
  useBackHandler(() => {
    leave();
    return true;
  });
  const offset = progress.interpolate({inputRange: [0, 1], outputRange: [toSceneScale(360), 0]});
  return (
    <OverlayFrame name={chain.video.rate} role="menu" style={styles.screen}>
      <Mask style={StyleSheet.absoluteFill} onPress={leave} />
      <Animated.View style={[styles.panel, {transform: [{translateX: offset}]}]}>
        <LinearGradient
          colors={['transparent', 'rgba(0, 0, 0, 0.72)', 'black']}
          start={{x: 0, y: 0}}
          end={{x: 1, y: 0}}
          style={StyleSheet.absoluteFill}
        />
        {VIDEO_RATES.map(({value: own, title}) => (
          <TouchableOpacity
            key={own}
            role="menuitem"
            style={styles.row}
            onPress={() => {
              onSelect(own);
              leave();
            }}>
            <Text style={[styles.title, own === rate && styles.current]}>{title}</Text>
          </TouchableOpacity>
        ))}
      </Animated.View>
    </OverlayFrame>
  );
}

const styles = createStyle({
  screen: {overflow: 'hidden'},
  panel: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: 350,
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    paddingVertical: 30,
    paddingRight: 110,
  },
  row: {ext: ['center'], width: 44, height: 45},
  title: {...GothamFont.bold, fontSize: 16, lineHeight: 24, color: 'white'},
  current: {color: theme.brandPrimary},
});
