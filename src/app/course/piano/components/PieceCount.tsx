import type {StyleProp, TextStyle} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';

type Props = {count?: number; style?: StyleProp<TextStyle>};

/** How many pieces a book has. */
export const PieceCount = ({count, style}: Props) =>
  count === undefined ? null : (
    <Text style={[styles.text, style]}>
      曲目数：<Text style={styles.count}>{count}</Text>
    </Text>
  );

const styles = createStyle({
  text: {fontSize: 14, lineHeight: 20, color: theme.text_color_normal},
  count: {fontWeight: 'bold'},
});
