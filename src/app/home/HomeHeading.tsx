import type {StyleProp, TextStyle} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {column} from './column';

/** The title of a section of the tab. */
export const HomeHeading = ({title, style}: {title: string; style?: StyleProp<TextStyle>}) => (
  <Text role="heading" style={[styles.title, styles.get('title'), style]}>
    {title}
  </Text>
);

const styles = createStyle({
  title: {
    ...column,
    paddingHorizontal: 16,
    fontSize: 20,
    lineHeight: 28,
    fontWeight: 'bold',
    color: theme.text_color_strong,
  },
  titleEn: {letterSpacing: -0.5},
});
