import Clapperboard from 'lucide-react-native/icons/clapperboard';
import Hourglass from 'lucide-react-native/icons/hourglass';
import ImageUp from 'lucide-react-native/icons/image-up';
import MessageSquareHeart from 'lucide-react-native/icons/message-square-heart';
import Palette from 'lucide-react-native/icons/palette';
import {View} from 'react-native';
import {SectionHeading} from '@/app/components/kit/section-heading/SectionHeading';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Toast} from '@/app/components/kit/toast/Toast';
import {isFinished} from '@/app/components/lesson-actions/lessonState';
import {PracticeTile} from '@/app/components/practice-tile/PracticeTile';
import {navigate} from '@/app/navigation/navigate';
import {WORKS_STATUS} from '@/constants/homework';
import type {LessonStatus} from '@/constants/lessons';
import {t, useText} from '@/localization/catalogue';
import type {WorkReviewRecord} from '@/models/lesson/lessonRecords';

const ART_WORK_BUTTONS = {
  classPreview: {title: 'art.lesson.classPreview', icon: Palette},
  submit: {title: 'art.lesson.submit', icon: ImageUp},
  waitComments: {title: 'art.lesson.waitComments', icon: Hourglass},
  lookupComments: {title: 'art.lesson.lookupComments', icon: MessageSquareHeart},
  resubmit: {title: 'art.lesson.resubmit', icon: ImageUp},
  previewVideo: {title: 'art.lesson.review', icon: Clapperboard},
} as const;

const WORK_BUTTONS = {
  [WORKS_STATUS.STUDENT_DRAFT]: 'submit',
  [WORKS_STATUS.STUDENT_SUBMIT]: 'submit',
  [WORKS_STATUS.TEACHER_DRAFT]: 'waitComments',
  [WORKS_STATUS.TEACHER_SUBMIT]: 'waitComments',
  [WORKS_STATUS.COMMENT_READY]: 'lookupComments',
  [WORKS_STATUS.RESUBMIT]: 'resubmit',
} as const;

type Props = {
  work: WorkReviewRecord;
  courseId: number;
  lessonId: number;
  lessonStatus?: LessonStatus;
};

/** What the child needs for its picture, the picture itself, and how it is made. */
export function ArtWorksSection({work, courseId, lessonId, lessonStatus}: Props) {
  const {absentTips, submitTips} = useText().art.lesson;
  const {status = WORKS_STATUS.STUDENT_DRAFT, isAbsent, roomId, studentId, teacherId} = work;
  const isDone = isFinished(lessonStatus);
  const workButton = WORK_BUTTONS[status] ?? 'submit';

  const openWork = () => {
    if (isAbsent) return void Toast.show(submitTips);
    if (workButton !== 'submit') return void navigate('CommentsPage', {roomId, worksReviewStatus: status});
    navigate('SubmitPage', {courseId, lessonId, roomId, studentId, teacherId});
  };
  const openSteps = () => {
    if (isDone) navigate('StepVideoPage', {});
    else Toast.show(absentTips);
  };
  const tile = (name: keyof typeof ART_WORK_BUTTONS, isOpen: boolean, onPress: () => void) => {
    const {title, icon} = ART_WORK_BUTTONS[name];
    return (
      <PracticeTile
        title={t(title)}
        icon={icon}
        state={isOpen ? 'open' : 'later'}
        style={styles.tile}
        onPress={onPress}
      />
    );
  };
  return (
    <>
      <SectionHeading isInLesson title="创作" />
      <View style={styles.tiles}>
        {tile('classPreview', true, () => navigate('PreparationPage', {}))}
        {tile(workButton, isDone && !isAbsent, openWork)}
        {tile('previewVideo', isDone, openSteps)}
      </View>
    </>
  );
}

const styles = createStyle({
  tiles: {flexDirection: 'row', gap: 16},
  tile: {flex: 1, maxWidth: 102, borderRadius: 8},
});
