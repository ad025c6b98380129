import type {ReactNode} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';

type Props = {title: string; style?: StyleProp<ViewStyle>; children: ReactNode};

/** One widget, or one state of it, on a white card with its name. */
export const Sample = ({title, style, children}: Props) => (
  <View style={styles.sample}>
    <Text style={styles.title}>{title}</Text>
    <View style={[styles.card, style]}>{children}</View>
  </View>
);

const styles = createStyle({
  sample: {marginBottom: 24},
  title: {marginBottom: 8, fontSize: 12, lineHeight: 18, color: theme.text_color_weak},
  card: {gap: 16, padding: 16, borderRadius: 14, backgroundColor: theme.fill_base},
});
