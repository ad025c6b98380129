import {LessonTextSection} from '@/app/components/kit/section-heading/LessonTextSection';
import type {Routes} from '@/app/navigation/routeTable';
import {APP_IDS} from '@/constants/subjects';
import {useText} from '@/localization/catalogue';
import {ArtWorksSection} from './ArtWorksSection';
import {SubjectLesson} from './SubjectLesson';

export function ArtLessonDetail(props: Routes['LessonDetailPage']) {
  const {courseId, lessonId, isSummerActivity, skipPeriod} = props;
  const text = useText();
  return (
    <SubjectLesson appId={APP_IDS.ART} route={props} sheet={{isPeriodCourse: isSummerActivity, skipPeriod}}>
      {({lesson, work = {isAbsent: true}, userLesson: {status}}) => (
        <>
          <ArtWorksSection work={work} courseId={courseId} lessonId={lessonId} lessonStatus={status} />
          <LessonTextSection title="知识目标" content={lesson.threeKnowledge} />
          <LessonTextSection title="能力目标" content={lesson.threeAbility} />
          <LessonTextSection title="态度目标" content={lesson.threeAttitude} />
          <LessonTextSection title={text.art.lesson.afterClass} content={lesson.extensionAfterClass} />
        </>
      )}
    </SubjectLesson>
  );
}
