import {View} from 'react-native';
import {Stars} from '@/app/components/kit/stars/Stars';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {theme} from '@/app/components/kit/theme/theme';
import type {StarCount} from '@/models/report/reportRecords';
import {litStars} from '../litStars';

type Props = {
  title: string;
  stars?: StarCount;
  /** With 5 stars at the other end of a line of its own, in place of 3 beside the name. */
  isWide?: boolean;
};

export const StarRatingRow = ({title, stars, isWide = false}: Props) => (
  <View style={[styles.row, isWide && styles.wide]}>
    <I18nText style={styles.title}>{title}</I18nText>
    <Stars total={isWide ? 5 : 3} number={litStars(stars)} size={20} gap={4} />
  </View>
);

const styles = createStyle({
  row: {flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 40},
  wide: {justifyContent: 'space-between', minHeight: 44},
  title: {flexShrink: 1, fontSize: 14, lineHeight: 22, color: theme.text_color_medium},
});
