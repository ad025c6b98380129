import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';
import type {RoomReviewRecord} from '@/models/report/reportRecords';
import {ReportGrade} from '../components/ReportGrade';
import {StarRatingRow} from '../components/StarRatingRow';

/** How the child played. */
export const PianoPerformance = ({review}: {review: RoomReviewRecord}) => (
  <>
    <ReportGrade grade={review.overall} caption="综合评价" />
    <View style={styles.line}>
      <StarRatingRow title="准确度" stars={review.accuracy} />
      <View style={styles.divider} />
      <StarRatingRow title="节奏感" stars={review.rhythm} />
    </View>
    <View style={styles.line}>
      <StarRatingRow title="熟练度" stars={review.proficiency} />
      <View style={styles.divider} />
      <StarRatingRow title="表现力" stars={review.expressiveness} />
    </View>
  </>
);

const styles = createStyle({
  line: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 18},
  divider: {width: 1, height: 16, backgroundColor: theme.border_color},
});
