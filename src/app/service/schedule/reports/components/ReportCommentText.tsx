import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {theme} from '@/app/components/kit/theme/theme';
import type {RoomReviewRecord} from '@/models/report/reportRecords';

/** What the teacher wrote, word for word. */
export const ReportCommentText = ({review}: {review?: Pick<RoomReviewRecord, 'recordText'>}) =>
  review?.recordText ? <I18nText style={styles.comment}>{review.recordText}</I18nText> : null;

const styles = createStyle({
  comment: {marginBottom: 34, fontSize: 16, lineHeight: 24, color: theme.text_color_medium},
});
