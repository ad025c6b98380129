import {LessonTextSection} from '@/app/components/kit/section-heading/LessonTextSection';
import {Space} from '@/app/components/kit/space/Space';
import {Toast} from '@/app/components/kit/toast/Toast';
import {courseAndUnit, sheetParamsOf} from '@/app/components/lessons/lesson-actions/bookedClass';
import {ScheduleActionSheet} from '@/app/components/schedule-action-sheet/ScheduleActionSheet';
import type {Routes} from '@/app/navigation/routeTable';
import {CourseSeriesId} from '@/constants/courses';
import {APP_IDS} from '@/constants/subjects';
import {useText} from '@/localization/catalogue';
import {isZh} from '@/localization/language';
import type {LessonRecord} from '@/models/lesson/lessonRecords';
import {getLessonName} from '@/utils/lessonNames';
import {LessonHeading, LessonPage} from '../../components/lesson-page/LessonPage';
import {useOpensBooking} from '../../components/lesson-page/useOpensBooking';
import {EnglishLessonAppointmentCard} from './EnglishLessonAppointmentCard';
import {PracticeSection} from './PracticeSection';
import {ReachMaterialSection} from './ReachMaterialSection';
import {ReviewSection} from './ReviewSection';
import {useEnglishLessonDetail} from './useEnglishLessonDetail';
import {VocabularySection} from './VocabularySection';

function bannerOf({logoHDUri, logoUri, coverUri}: LessonRecord, seriesId?: CourseSeriesId) {
  const hasOwnCover = seriesId === CourseSeriesId.Reach || seriesId === CourseSeriesId.Advance1v1;
  return hasOwnCover ? coverUri : logoHDUri || logoUri || coverUri;
}

/** An English lesson: its class, its exercises and what it teaches. */
export function EnglishLessonDetail(props: Routes['LessonDetailPage']) {
  const {courseId, lessonId, lessonType, roomTypeId, classId, showScheduleSheet = false} = props;
  const text = useText();
  const {fetchState, lesson, seriesId, appointment, userLesson, rules} = useEnglishLessonDetail(props);

  const book = () => {
    if (!rules.canBook) return void Toast.show(text.appointment.notStudyingCourse);
    ScheduleActionSheet.show({
      ...sheetParamsOf(appointment),
      lessonId,
      courseId,
      seriesId,
      trial: lesson?.trial,
      lessonType,
      appId: APP_IDS.ENGLISH,
    });
  };
  const onBook = rules.hasBookButton ? book : undefined;
  useOpensBooking(showScheduleSheet && lesson !== undefined, book);

  const course = lesson?.chapter?.course;
  const courseName = (isZh() ? course?.name : course?.nameEn) ?? '';
  const content = () => {
    if (!lesson) return null;
    const {summary, destination, grammar, sentencePattern, culture} = text.lesson;
    const inWords = (chinese?: string, english?: string) => (isZh() ? chinese : english);
    return (
      <>
        {!rules.hasCard && (
          <LessonHeading
            name={getLessonName(lesson.name)}
            text={courseAndUnit(courseName, lesson.chapter?.index)}
            status={userLesson.status}
            onBook={onBook}
          />
        )}
        <LessonTextSection title={summary} content={inWords(lesson.story, lesson.storyEn)} />
        {seriesId !== CourseSeriesId.Enlighten && (
          <PracticeSection
            {...{courseId, userLesson, lessonType, roomTypeId, classId}}
            lessonInfo={lesson}
            testEnabled={rules.canTest}
            clockEnabled={seriesId === CourseSeriesId.HybridBase}
          />
        )}
        <ReviewSection lessonId={lessonId} />
        <ReachMaterialSection key={lesson.id} lessonInfo={lesson} userLesson={userLesson} />
        <LessonTextSection
          title={destination}
          content={inWords(lesson.descriptionCN, lesson.description) || lesson.description}
        />
        <LessonTextSection title={grammar} content={inWords(lesson.grammar, lesson.grammarEn)} />
        <LessonTextSection title={sentencePattern} content={lesson.sentence} />
        <LessonTextSection title={culture} content={inWords(lesson.culture, lesson.cultureEn)} />
        <VocabularySection data={lesson.vocabulary} seriesId={seriesId} />
        <Space height={32} />
      </>
    );
  };

  return (
    <LessonPage
      title={courseName}
      fetchState={fetchState}
      banner={lesson && bannerOf(lesson, seriesId)}
      isTrial={lesson?.trial}
      card={
        lesson &&
        rules.hasCard &&
        appointment && (
          <EnglishLessonAppointmentCard
            appointment={appointment}
            lessonName={getLessonName(lesson.name)}
            courseName={courseName}
            hideAppointmentButton={!rules.canChangeClass}
          />
        )
      }
      onBook={onBook}>
      {content()}
    </LessonPage>
  );
}
