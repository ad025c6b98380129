import {View, type StyleProp, type ViewStyle} from 'react-native';
import {createStyle} from '../style/createStyle';
import {Text} from '../text/Text';
import {theme} from '../theme/theme';

type Props = {
  title: string;
  size?: 'sm' | 'md' | 'lg';
  /** Of the text, and of the border where `style` gives it a width. */
  color?: string;
  style?: StyleProp<ViewStyle>;
};

/** A small tag beside a name or a price. */
export const Label = ({title, size = 'md', color = theme.brandPrimary, style}: Props) => (
  <View style={[styles.label, styles[size], {borderColor: color}, style]}>
    <Text numberOfLines={1} style={[styles.text, size === 'sm' && styles.smallText, {color}]}>
      {title}
    </Text>
  </View>
);

const styles = createStyle({
  label: {
    ext: ['center'],
    flexDirection: 'row',
    flexShrink: 1,
    paddingHorizontal: theme.spacing_xs,
    borderRadius: theme.radius_xs,
    backgroundColor: theme.fill_sky,
  },
  sm: {height: 18},
  md: {height: 22},
  lg: {height: 24},
  text: {flexShrink: 1, fontSize: theme.font_size_md},
  smallText: {fontSize: theme.font_size_sm},
});
