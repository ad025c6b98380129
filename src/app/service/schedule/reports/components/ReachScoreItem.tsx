import {View} from 'react-native';
import {Stars} from '@/app/components/kit/stars/Stars';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {theme} from '@/app/components/kit/theme/theme';
import type {ReachScoreRecord} from '@/models/report/reportRecords';
import {litStars} from '../litStars';

/** One thing that the child was rated for, point by point. */
export const ReachScoreItem = ({item: {title, subTitle, evaluation}}: {item: ReachScoreRecord}) => (
  <View style={styles.item}>
    <I18nText isBold numberOfLines={2} style={styles.title}>
      {subTitle ? `${title}（${subTitle}）` : title}
    </I18nText>
    {evaluation?.map(({point, v}, index) => (
      <View key={index} style={styles.row}>
        <I18nText numberOfLines={2} style={styles.point}>
          {point}
        </I18nText>
        <Stars total={3} number={litStars(v)} size={16} gap={2} />
      </View>
    ))}
  </View>
);

const styles = createStyle({
  item: {marginBottom: 32},
  title: {fontSize: 16, lineHeight: 24, color: theme.text_color_strong},
  row: {flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 36},
  point: {flex: 1, fontSize: 14, lineHeight: 20, color: theme.text_color_medium},
});
