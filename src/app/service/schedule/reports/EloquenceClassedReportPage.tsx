import {Fragment} from 'react';
import {View} from 'react-native';
import {Stars} from '@/app/components/stars/Stars';
import {createStyle} from '@/app/components/style/createStyle';
import {Text} from '@/app/components/text/Text';
import {theme} from '@/app/components/theme/theme';
import {APP_IDS} from '@/constants/subjects';
import {useText} from '@/localization/catalogue';
import type {ReportedClass} from '@/models/appointment/records';
import {coinExecutionForceModel} from '@/models/report/coinExecutionForceModel';
import type {RoomReviewRecord} from '@/models/report/records';
import {getWholeUrl} from '@/utils/urls';
import {ReportCard} from './components/ReportCard';
import {ReportCommentText} from './components/ReportCommentText';
import {ReportGrade} from './components/ReportGrade';
import {ReportPage} from './components/ReportPage';
import {ReportSectionTitle} from './components/ReportSectionTitle';
import {ReportStudentCard} from './components/ReportStudentCard';
import {litStars} from './litStars';
import {useClassReport} from './useClassReport';

const hasComment = ({recordText, pronunciation, grammar, vocabulary, notes}: RoomReviewRecord) =>
  Boolean(recordText?.trim() || pronunciation || grammar || vocabulary || notes);

/** The report of a speech class. */
export function EloquenceClassedReportPage({course, lesson, roomId, beginAt, endAt = 0}: ReportedClass) {
  const {report} = useText();
  const {minutes, review, fetchState} = useClassReport(APP_IDS.ELOQUENCE, {roomId, beginAt}, () =>
    coinExecutionForceModel.getCoinExecutionForce(endAt),
  );
  const shareData = {
    minutes,
    beginAt,
    imgUrl: getWholeUrl(lesson.logoHDUri),
    review,
    appId: APP_IDS.ELOQUENCE,
    seriesId: course.seriesId,
  };
  return (
    <ReportPage fetchState={fetchState} shareData={shareData} title={`${course.name} - ${lesson.name}`}>
      <ReportStudentCard beginAt={beginAt} minutes={minutes} caption={report.practiceEloquence} />
      <ReportCard title={report.sectionPerformance}>
        {review && <EloquencePerformance review={review} />}
        {review && hasComment(review) && (
          <>
            <ReportSectionTitle title={report.sectionComments} />
            <ReportCommentText review={review} />
          </>
        )}
      </ReportCard>
    </ReportPage>
  );
}

function EloquencePerformance({review}: {review: RoomReviewRecord}) {
  const {report} = useText();
  const ratings = [
    {caption: report.participation, count: review.participation},
    {caption: report.expression, count: review.expression},
    {caption: report.logical, count: review.logicality},
  ];
  return (
    <>
      <ReportGrade grade={review.overall} caption={report.overallEvaluation} />
      <View style={styles.ratings}>
        {ratings.map(({caption, count}, index) => (
          <Fragment key={caption}>
            {index > 0 && <View style={styles.divider} />}
            <View style={styles.rating}>
              <Stars total={3} number={litStars(count)} size={22} gap={4} />
              <Text style={styles.caption}>{caption}</Text>
            </View>
          </Fragment>
        ))}
      </View>
    </>
  );
}

const styles = createStyle({
  ratings: {flexDirection: 'row', alignItems: 'center'},
  rating: {flex: 1, alignItems: 'center', gap: 8},
  divider: {width: 1, height: 52, backgroundColor: theme.border_color},
  caption: {fontSize: 14, lineHeight: 22, color: theme.text_color_normal, textAlign: 'center'},
});
