import {View, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {useText} from '@/localization/catalogue';
import {createStyle} from '../../kit/style/createStyle';
import {Text} from '../../kit/text/Text';
import {theme} from '../../kit/theme/theme';

type Props = {
  /** A: the banner of a lesson page. B: a small cover. C: the cover of a lesson row. */
  type: 'A' | 'B' | 'C';
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** Marks the picture of a trial lesson, at its upper edge. */
export const TrialBadge = ({type, style, textStyle}: Props) => (
  <View style={[styles.badge, styles[type], style]}>
    <Text numberOfLines={1} style={[styles.text, TEXTS[type], textStyle]}>
      {useText().common.trial}
    </Text>
  </View>
);

const styles = createStyle({
  badge: {ext: ['center'], position: 'absolute', top: 0, right: 0, zIndex: 1, backgroundColor: '#FFA61E'},
  A: {right: 12, width: 43, height: 24, borderBottomLeftRadius: 6, borderBottomRightRadius: 6},
  B: {width: 28, height: 15, borderBottomLeftRadius: 8, borderTopRightRadius: 8},
  C: {width: 34, height: 18, borderBottomLeftRadius: 8},
  text: {fontWeight: 'bold', color: theme.text_color_inverse},
  textA: {fontSize: 14, lineHeight: 20},
  textB: {fontSize: 10, lineHeight: 15},
  textC: {fontSize: 11, lineHeight: 16},
});

const TEXTS = {A: styles.textA, B: styles.textB, C: styles.textC};
