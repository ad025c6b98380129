import {useMemo} from 'react';
import {
  StyleSheet,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import {Picture} from '@/platform/Picture';
import {DOUBLE_TAP_MS, throttle} from '@/utils/pacing';
import {createStyle} from '../style/createStyle';
import {Text} from '../text/Text';
import {theme} from '../theme/theme';
import {TouchableOpacity} from '../touchable-opacity/TouchableOpacity';

type Props = {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  icon?: ImageSourcePropType;
  iconLeft?: boolean;
  iconStyle?: StyleProp<ImageStyle>;
  backgroundImage?: ImageSourcePropType;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
  activeOpacity?: number;
  disabled?: boolean;
  disabledImage?: ImageSourcePropType;
  disabledStyle?: StyleProp<ViewStyle>;
  titleDisabledStyle?: StyleProp<TextStyle>;
};

/**
 * The filled button. A second press within 300 ms is dropped as long as `onPress` stays the same function; what costs
 * money or books a class also runs in `useSingleRun`.
 */
export function Button({
  title,
  titleStyle,
  icon,
  iconLeft = false,
  iconStyle,
  backgroundImage,
  style,
  onPress,
  activeOpacity,
  disabled = false,
  disabledImage,
  disabledStyle,
  titleDisabledStyle,
}: Props) {
  const press = useMemo(() => throttle(() => onPress?.(), DOUBLE_TAP_MS), [onPress]);
  const background = (disabled && disabledImage) || backgroundImage;
  const picture = icon !== undefined && <Picture source={icon} style={[styles.icon, iconStyle]} />;
  return (
    <TouchableOpacity
      style={[styles.button, style, disabled && !disabledImage && (disabledStyle ?? styles.disabled)]}
      activeOpacity={activeOpacity}
      disabled={disabled}
      onPress={() => press()}>
      {background && <Picture source={background} style={[StyleSheet.absoluteFill, styles.background]} />}
      {iconLeft && picture}
      {title ? <Text style={[styles.title, titleStyle, disabled && titleDisabledStyle]}>{title}</Text> : null}
      {!iconLeft && picture}
    </TouchableOpacity>
  );
}

const styles = createStyle({
  button: {
    ext: ['center'],
    flexDirection: 'row',
    height: 48,
    borderRadius: theme.radius_sm,
    backgroundColor: theme.brandPrimary,
  },
  disabled: {backgroundColor: '#DADBDE'},
  background: {width: '100%', height: '100%'},
  icon: {width: 20, height: 20, marginHorizontal: 4},
  title: {fontSize: theme.font_size_lg, fontWeight: 'bold', color: theme.text_color_inverse, textAlign: 'center'},
});
