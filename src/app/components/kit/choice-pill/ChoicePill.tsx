import type {StyleProp, ViewStyle} from 'react-native';
import {createStyle} from '../style/createStyle';
import {Text} from '../text/Text';
import {theme} from '../theme/theme';
import {TouchableOpacity} from '../touchable-opacity/TouchableOpacity';

type Props = {
  title: string;
  isChosen: boolean;
  /** Can't be chosen now. */
  isOff?: boolean;
  /** `small` stands on grey or white pages, `variant` in a sheet of sizes and colours. */
  size?: 'large' | 'small' | 'variant';
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

const REACH = {top: 5, bottom: 5};

/** One of a few answers. */
export const ChoicePill = ({title, isChosen, isOff = false, size = 'large', onPress, style}: Props) => (
  <TouchableOpacity
    role="radio"
    aria-checked={isChosen}
    disabled={isOff}
    hitSlop={size === 'large' ? undefined : REACH}
    style={[styles.pill, styles[size], isChosen && styles.chosen, isOff && styles.off, style]}
    onPress={onPress}>
    <Text
      numberOfLines={2}
      style={[styles.title, size !== 'large' && styles.smallTitle, isChosen && styles.chosenTitle]}>
      {title}
    </Text>
  </TouchableOpacity>
);

const styles = createStyle({
  pill: {
    ext: ['center'],
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: theme.fill_press,
    backgroundColor: theme.fill_press,
  },
  large: {minHeight: 48, borderRadius: 24},
  small: {
    minHeight: 36,
    paddingHorizontal: 16,
    borderRadius: 18,
    borderColor: theme.edge,
    backgroundColor: theme.fill_base,
  },
  variant: {minHeight: 36, paddingHorizontal: 16, borderRadius: 8},
  chosen: {borderColor: theme.brandPrimary, backgroundColor: theme.brandPrimary},
  off: {opacity: 0.45},
  title: {fontSize: 16, lineHeight: 22, color: theme.text_color_medium, textAlign: 'center'},
  smallTitle: {fontSize: 14, lineHeight: 20},
  chosenTitle: {fontWeight: 'bold', color: theme.text_color_inverse},
});
