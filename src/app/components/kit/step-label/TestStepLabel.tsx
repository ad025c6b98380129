import {View, type StyleProp, type ViewStyle} from 'react-native';
import {createStyle} from '../style/createStyle';
import {Text} from '../text/Text';
import {GothamFont} from '../theme/fonts';
import {theme} from '../theme/theme';

type Props = {
  /** From 1. */
  curIndex: number;
  totalIndex: number;
  /** Its place, where that isn't the upper right corner. */
  style?: StyleProp<ViewStyle>;
};

export const TestStepLabel = ({curIndex, totalIndex, style}: Props) => (
  <View style={[styles.label, style]}>
    <Text style={styles.text}>{`${curIndex}/${totalIndex}`}</Text>
  </View>
);

const styles = createStyle({
  label: {
    ext: ['center'],
    position: 'absolute',
    top: 8,
    right: 8,
    width: 50,
    height: 24,
    borderRadius: 12,
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
  text: {...GothamFont.bold, fontSize: 14, color: theme.text_color_inverse},
});
