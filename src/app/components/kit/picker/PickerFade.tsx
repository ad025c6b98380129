import {View} from 'react-native';
import {LinearGradient, Rect, Stop, Svg} from 'react-native-svg';
import {createStyle} from '../style/createStyle';
import {theme} from '../theme/theme';
import {ITEM_HEIGHT} from './PickerColumn';

/** Lets the rows above the chosen one grow pale, or those below it. */
export const PickerFade = ({isUpsideDown = false}) => (
  <View style={[styles.fade, isUpsideDown ? styles.below : styles.above]}>
    <Svg width="100%" height="100%">
      <LinearGradient id="picker-fade" x1="0" y1="0" x2="0" y2="1">
        <Stop offset="0" stopColor={theme.fill_base} stopOpacity={1} />
        <Stop offset="1" stopColor={theme.fill_base} stopOpacity={0.5} />
      </LinearGradient>
      <Rect width="100%" height="100%" fill="url(#picker-fade)" />
    </Svg>
  </View>
);

const styles = createStyle({
  fade: {position: 'absolute', left: 0, right: 0, height: 2 * ITEM_HEIGHT, pointerEvents: 'none'},
  above: {top: 0},
  below: {bottom: 0, transform: [{scaleY: -1}]},
});
