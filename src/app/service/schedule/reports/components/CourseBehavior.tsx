import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {theme} from '@/app/components/kit/theme/theme';
import type {RoomReviewRecord} from '@/models/report/reportRecords';
import {StarRatingRow} from './StarRatingRow';

/** How the child listened, spoke and read, and which level suits it. */
export const CourseBehavior = ({review}: {review: RoomReviewRecord}) => (
  <View style={styles.box}>
    <StarRatingRow isWide title="听力" stars={review.listening} />
    <StarRatingRow isWide title="表达" stars={review.express} />
    <StarRatingRow isWide title="认读与理解" stars={review.readAndUnderstand} />
    {review.commendLevel ? (
      <View style={styles.level}>
        <I18nText style={styles.caption}>推荐级别</I18nText>
        <I18nText isBold style={styles.name}>
          {review.commendLevel}
        </I18nText>
      </View>
    ) : null}
  </View>
);

const styles = createStyle({
  box: {marginTop: 24},
  level: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    marginTop: 12,
    paddingTop: 20,
    borderTopWidth: theme.fine_line.height,
    borderTopColor: theme.border_color,
  },
  caption: {fontSize: 14, lineHeight: 22, color: theme.text_color_medium},
  name: {flexShrink: 1, fontSize: 16, lineHeight: 24, color: theme.text_color_strong},
});
