import {useState} from 'react';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {theme} from '@/app/components/kit/theme/theme';
import type {Routes} from '@/app/navigation/routeTable';
import piano from '@/art/schedule-reports/piano.svg';
import {APP_IDS} from '@/constants/subjects';
import {teacherModel, type TeacherProfileRecord} from '@/models/teacher/teacherModel';
import {getWholeUrl} from '@/utils/urls';
import {ReportCard} from '../components/ReportCard';
import {ReportPage} from '../components/ReportPage';
import {ReportSectionTitle} from '../components/ReportSectionTitle';
import {ReportStudentCard} from '../components/ReportStudentCard';
import {piecesTitle} from '../reportTitles';
import {useClassReport} from '../useClassReport';
import {PianoPerformance} from './PianoPerformance';
import {PracticeImageGrid} from './PracticeImageGrid';
import {ReportSubTitle} from './ReportSubTitle';
import {TeacherVoiceComment} from './TeacherVoiceComment';

/** The report of a piano class. These classes are held in Chinese, and their reports are written in it. */
export function PianoClassedReportPage({course, lesson, beginAt, roomId, teacherId}: Routes['ClassedReportPage']) {
  const [teacher, setTeacher] = useState<TeacherProfileRecord | null>();
  const {minutes, review, fetchState} = useClassReport(APP_IDS.PIANO, {roomId, beginAt}, async () => {
    if (!teacherId) return;
    const {response} = await teacherModel.fetchTeacherInfo(teacherId);
    setTeacher(response.data.teacher);
  });
  const {recordUrl, recordText, images} = review ?? {};
  const shareData = {
    minutes,
    beginAt,
    imgUrl: getWholeUrl(lesson.logoHDUri),
    review,
    appId: APP_IDS.PIANO,
    seriesId: course.seriesId,
  };
  return (
    <ReportPage
      hasClearPicture
      fetchState={fetchState}
      shareData={shareData}
      title={piecesTitle(review?.pianoScores)}
      titleStyle={styles.title}
      headStyle={styles.head}
      backgroundColor="#A472FC">
      <ReportStudentCard isInChinese beginAt={beginAt} minutes={minutes} caption="练习钢琴" picture={piano} />
      <ReportCard title="课堂表现">
        {review && <PianoPerformance review={review} />}
        <ReportSectionTitle title="老师点评及建议" />
        {teacherId && recordUrl ? (
          <>
            <ReportSubTitle title="老师点评" />
            <TeacherVoiceComment
              soundUri={recordUrl}
              teacherAvatar={teacher?.headerSmall}
              teacherName={teacher?.nickname}
            />
          </>
        ) : null}
        {images || recordText ? (
          <>
            <ReportSubTitle title="曲目练习建议" />
            {images && <PracticeImageGrid uris={images} />}
            {recordText ? <I18nText style={styles.advice}>{recordText}</I18nText> : null}
          </>
        ) : null}
      </ReportCard>
    </ReportPage>
  );
}

const styles = createStyle({
  title: {fontSize: 20, lineHeight: 28, fontWeight: 'bold', color: theme.text_color_inverse},
  head: {height: 168},
  advice: {fontSize: 16, lineHeight: 24, color: theme.text_color_medium},
});
