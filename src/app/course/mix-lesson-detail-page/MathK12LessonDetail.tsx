import {openSchoolMathExercise} from '@/app/components/lessons/lesson-actions/schoolMath';
import {PRACTICE_BUTTONS} from '@/app/components/lessons/lesson-actions/practiceButtons';
import {PracticeTile} from '@/app/components/lessons/PracticeTile';
import {SectionHeading} from '@/app/components/kit/section-heading/SectionHeading';
import {Toast} from '@/app/components/kit/toast/Toast';
import type {Routes} from '@/app/navigation/routeTable';
import {CocosProd} from '@/constants/classroom';
import {CourseSeriesId} from '@/constants/courses';
import {CLASSROOM_RECORD_TEACHER_TYPE} from '@/constants/lessons';
import {APP_IDS} from '@/constants/subjects';
import {t, useText} from '@/localization/catalogue';
import type {LessonProgressRecord, LessonRecord} from '@/models/lesson/lessonRecords';
import {hasScores, isPrepared, statusOfMathReview} from '@/models/lesson/practice';
import {isMixVersion} from '@/utils/version';
import {ReplayTile} from '../components/replays/ReplayTile';
import {useReplays} from '../components/replays/useReplays';
import {LessonTiles} from './LessonTiles';
import {namedReplays} from './namedReplays';
import {linesOf, ObjectiveSection} from './ObjectiveSection';
import {SubjectLesson} from './SubjectLesson';

const statusOf = ({review}: LessonRecord, progress: LessonProgressRecord) =>
  review ? statusOfMathReview(progress) : progress.status;

function MathK12ReplaySection({lessonId}: {lessonId: number}) {
  const replays = namedReplays(useReplays(lessonId));
  if (replays.length === 0) return null;
  return (
    <>
      <SectionHeading isInLesson title="巩固" />
      <LessonTiles>
        {replays.map(({replay, name}) => (
          <ReplayTile
            key={replay.videoIndex}
            isChinese
            replay={{...replay, teacherType: CLASSROOM_RECORD_TEACHER_TYPE.chinese}}
            name={name}
            cocosProd={CocosProd.mathK12}
          />
        ))}
      </LessonTiles>
    </>
  );
}

type PracticeProps = {courseId: number; lesson: LessonRecord; userLesson: LessonProgressRecord; testEnabled: boolean};

function MathK12TestAssembly({courseId, lesson, userLesson, testEnabled}: PracticeProps) {
  const text = useText();
  const tile = (name: 'preview' | 'review' | 'unit', isDone: boolean) => {
    const {type: testType, title, icon} = PRACTICE_BUTTONS[name];
    const press = () => {
      if (testEnabled) openSchoolMathExercise({courseId, lessonId: lesson.id, testType}, {isDone});
      else Toast.show(text.lesson.notStudyingCourse);
    };
    return <PracticeTile icon={icon} title={t(title)} state={isDone ? 'done' : 'open'} onPress={press} />;
  };
  return (
    <>
      <SectionHeading isInLesson title={text.lesson.practice} />
      <LessonTiles>
        {!lesson.review && tile('preview', isPrepared(userLesson))}
        {tile(lesson.review ? 'unit' : 'review', hasScores(userLesson))}
      </LessonTiles>
    </>
  );
}

/** A lesson of school math. */
export function MathK12LessonDetail(props: Routes['LessonDetailPage']) {
  const {courseId, lessonId, fromScheduleDone, withoutAppointmentLimit} = props;
  return (
    <SubjectLesson appId={APP_IDS.MATH_K12} route={props} statusOf={statusOf}>
      {({lesson, userLesson, isLearning}) => {
        const isOfMathK12 = lesson.chapter?.course?.seriesId === CourseSeriesId.MathK12;
        const testEnabled = !isOfMathK12 || Boolean(fromScheduleDone || withoutAppointmentLimit || isLearning);
        return (
          <>
            <MathK12ReplaySection lessonId={lessonId} />
            {isMixVersion() && <MathK12TestAssembly {...{courseId, lesson, userLesson, testEnabled}} />}
            <ObjectiveSection title="知识目标" contents={linesOf(lesson.sentence)} />
            <ObjectiveSection title="思维目标" contents={linesOf(lesson.grammar)} />
            <ObjectiveSection title="能力目标" contents={linesOf(lesson.culture)} />
          </>
        );
      }}
    </SubjectLesson>
  );
}
