import {useText} from '@/localization/catalogue';
import type {TestSummary} from '@/models/test/testRecords';
import {AdviseLessons, RELEARN_BAR} from '../advise-lessons/AdviseLessons';

export type AdvisedListsProps = {
  summary?: TestSummary;
  onRedoLessonPress: (lessonId: number) => void;
  onRelearnLessonPress: (lessonId: number) => void;
};

/** The lessons whose exercises are to be done again, and those to learn again. */
export function AdvisedLists({summary, onRedoLessonPress, onRelearnLessonPress}: AdvisedListsProps) {
  const {redoExercises, redoExercisesExtra, relearnLessons, relearnLessonsExtra} = useText().testResult;
  return (
    <>
      <AdviseLessons
        title={redoExercises}
        titleExtra={redoExercisesExtra}
        lessons={summary?.testLessons}
        onLessonPress={onRedoLessonPress}
      />
      <AdviseLessons
        title={relearnLessons}
        titleExtra={relearnLessonsExtra}
        lessons={summary?.lessons}
        decorationStyle={RELEARN_BAR}
        onLessonPress={onRelearnLessonPress}
      />
    </>
  );
}
