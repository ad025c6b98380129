import type {StyleProp, ViewStyle} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';

type Props = {title: string; onPress: () => void; style?: StyleProp<ViewStyle>};

/** A text under a form that leads elsewhere. */
export const FormLink = ({title, onPress, style}: Props) => (
  <TouchableOpacity role="link" style={[styles.link, style]} onPress={onPress}>
    <Text style={styles.text}>{title}</Text>
  </TouchableOpacity>
);

const styles = createStyle({
  link: {justifyContent: 'center', flexShrink: 1, minHeight: 44},
  text: {fontSize: 14, lineHeight: 22, color: theme.text_color_normal},
});
