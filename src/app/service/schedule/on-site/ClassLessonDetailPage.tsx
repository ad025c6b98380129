import PencilLine from 'lucide-react-native/icons/pencil-line';
import {useState} from 'react';
import {ScrollView, View} from 'react-native';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {useFetch} from '@/app/components/kit/hooks/useFetch';
import {LessonTextSection} from '@/app/components/kit/section-heading/LessonTextSection';
import {SectionHeading} from '@/app/components/kit/section-heading/SectionHeading';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {PracticeTile} from '@/app/components/lessons/PracticeTile';
import type {Routes} from '@/app/navigation/routeTable';
import {usePageNavigation} from '@/app/navigation/usePageNavigation';
import classroom from '@/art/schedule-reports/classroom.svg';
import {CLOCK_IN_FINISHED} from '@/constants/events';
import {useText} from '@/localization/catalogue';
import {useModel} from '@/models/core/Model';
import {homeworkModel} from '@/models/lesson/homeworkModel';
import {lessonModel} from '@/models/lesson/lessonModel';
import type {LessonRecord} from '@/models/lesson/lessonRecords';
import {isPractised} from '@/models/lesson/practice';
import {userLessonModel} from '@/models/lesson/userLessonModel';
import {Picture} from '@/platform/Picture';
import {useEvent} from '@/utils/events';
import {getLessonName} from '@/utils/lessonNames';
import {log} from '@/utils/log';
import {ClockInBanner} from './ClockInBanner';

type Loaded = {lesson: LessonRecord; courseId: number; hasHomework: boolean};

async function load(lessonId: number): Promise<Loaded> {
  const {response: lesson} = await lessonModel.getLesson(lessonId);
  const courseId = lesson.chapter?.course?.id;
  if (courseId === undefined) throw new Error(`Lesson ${lessonId} belongs to no course`);
  const hasHomework = await homeworkModel.getHomework(lessonId).then(
    ({response}) => response.length > 0,
    error => {
      log('getHomework fail ,e=', error);
      return false;
    },
  );
  return {lesson, courseId, hasHomework};
}

/** A lesson that is taught in the classroom of a school, with what can be done for it at home. */
export function ClassLessonDetailPage({lessonId, classId}: Routes['ClassLessonDetailPage']) {
  const {forExercise} = useText().common;
  const {navigate} = usePageNavigation();
  const [loaded, setLoaded] = useState<Loaded>();
  const readProgress = (courseId?: number) => courseId !== undefined && userLessonModel.getLesson(courseId, lessonId);
  const {fetchState, ready} = useFetch(() => load(lessonId), [lessonId], {
    onSuccess: result => {
      setLoaded(result);
      readProgress(result.courseId);
    },
  });
  const {lesson, courseId, hasHomework} = (ready && loaded) || {};
  useEvent(CLOCK_IN_FINISHED, () => readProgress(courseId));
  const isDone = useModel(userLessonModel, lessons => isPractised(lessons[lessonId]));

  return (
    <BasePage {...fetchState} navBarProps={{title: lesson && getLessonName(lesson.name)}}>
      {lesson && courseId !== undefined && (
        <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
          <Picture source={classroom} fit="cover" style={styles.cover} />
          {hasHomework && (
            <ClockInBanner
              onPress={() => navigate('OfflineHomeworkPage', {lessonId, classId, courseId, isEasterEgg: true})}
            />
          )}
          <View style={styles.parts}>
            <LessonTextSection title="学习目标" content={lesson.story} />
            <SectionHeading isInLesson title="练习" />
            <PracticeTile
              title={forExercise}
              icon={PencilLine}
              state={isDone ? 'done' : 'open'}
              style={styles.tile}
              onPress={() => navigate('TestPage', {courseId, lessonId})}
            />
            <LessonTextSection title="重点语法" content={lesson.grammar} />
            <LessonTextSection title="阅读核心词" content={lesson.culture} />
            <LessonTextSection title="关键词" content={lesson.sentence} />
          </View>
        </ScrollView>
      )}
    </BasePage>
  );
}

const styles = createStyle({
  cover: {width: '100%', height: 160},
  parts: {paddingHorizontal: 20, paddingBottom: 32},
  tile: {width: 160},
});
