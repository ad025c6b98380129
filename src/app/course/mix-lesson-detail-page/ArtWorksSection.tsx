import Clapperboard from 'lucide-react-native/icons/clapperboard';
import Palette from 'lucide-react-native/icons/palette';
import {View} from 'react-native';
import {SectionHeading} from '@/app/components/kit/section-heading/SectionHeading';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Toast} from '@/app/components/kit/toast/Toast';
import {artWorkStep, openArtWork} from '@/app/components/lessons/lesson-actions/artWork';
import {isFinished} from '@/app/components/lessons/lesson-actions/lessonState';
import {PracticeTile} from '@/app/components/lessons/PracticeTile';
import type {LucideIcon} from '@/app/components/kit/icon/LineIcon';
import {navigate} from '@/app/navigation/navigate';
import type {LessonStatus} from '@/constants/lessons';
import {t, useText} from '@/localization/catalogue';
import type {WorkReviewRecord} from '@/models/lesson/lessonRecords';

type Props = {
  work: WorkReviewRecord;
  courseId: number;
  lessonId: number;
  lessonStatus?: LessonStatus;
};

/** What the child needs for its picture, the picture itself, and how it is made. */
export function ArtWorksSection({work, courseId, lessonId, lessonStatus}: Props) {
  const {absentTips, classPreview, review} = useText().art.lesson;
  const isDone = isFinished(lessonStatus);
  const {title: workTitle, icon: workIcon} = artWorkStep(work.status);
  const openSteps = () => {
    if (isDone) navigate('StepVideoPage', {lessonId});
    else Toast.show(absentTips);
  };
  const tile = (title: string, icon: LucideIcon, isOpen: boolean, onPress: () => void) => (
    <PracticeTile title={title} icon={icon} state={isOpen ? 'open' : 'later'} style={styles.tile} onPress={onPress} />
  );
  return (
    <>
      <SectionHeading isInLesson title="创作" />
      <View style={styles.tiles}>
        {tile(classPreview, Palette, true, () => navigate('PreparationPage', {lessonId}))}
        {tile(t(workTitle), workIcon, isDone && !work.isAbsent, () => openArtWork({...work, courseId, lessonId}))}
        {tile(review, Clapperboard, isDone, openSteps)}
      </View>
    </>
  );
}

const styles = createStyle({
  tiles: {flexDirection: 'row', gap: 16},
  tile: {flex: 1, maxWidth: 102, borderRadius: 8},
});
