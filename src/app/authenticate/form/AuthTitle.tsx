import {View, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';

type Props = {
  title: string;
  subTitle?: string;
  center?: boolean;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  subTitleStyle?: StyleProp<TextStyle>;
};

/** The heading of the sign-in pages. The second line keeps its place without a text, so all titles stand level. */
export const AuthTitle = ({title, subTitle, center = false, style, titleStyle, subTitleStyle}: Props) => (
  <View style={[styles.block, style]}>
    <Text isPageTitle role="heading" style={[styles.title, styles.get('title'), center && styles.centred, titleStyle]}>
      {title}
    </Text>
    <Text style={[styles.subTitle, center && styles.centred, subTitleStyle]}>{subTitle || ' '}</Text>
  </View>
);

const styles = createStyle({
  block: {marginTop: 24, marginBottom: 24},
  title: {fontSize: 28, lineHeight: 40, fontWeight: 'bold', color: theme.text_color_strong},
  titleJa: {fontSize: 27},
  subTitle: {marginTop: 8, fontSize: 14, lineHeight: 22, color: theme.text_color_weak},
  centred: {textAlign: 'center'},
});
