import {ScrollView, StyleSheet} from 'react-native';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {useFetch} from '@/app/components/kit/hooks/useFetch';
import {createStyle} from '@/app/components/kit/style/createStyle';
import type {Routes} from '@/app/navigation/routeTable';
import {useModel} from '@/models/core/Model';
import {courseModel} from '@/models/course/courseModel';
import {userCourseModel} from '@/models/course/userCourseModel';
import {userModel} from '@/models/user/userModel';
import {Picture} from '@/platform/Picture';
import {getWholeUrl} from '@/utils/urls';
import {coloredBar} from './coloredBar';
import {ThemeLessonCard} from './ThemeLessonCard';
import {recommendedLevel, THEME_LEVELS} from './themeLevels';

/** A theme in three levels, one lesson each, over a picture. */
export function ThemeCoursePage({courseId, pageTitle, pageColor, background, lessonType}: Routes['ThemeCoursePage']) {
  const {fetchState} = useFetch(
    () => Promise.all([courseModel.getCourse(courseId), userCourseModel.course(courseId)]),
    [courseId],
  );
  const chapters = useModel(courseModel, state => state[courseId]?.chapters) ?? [];
  const progress = useModel(userCourseModel, state => state[courseId]);
  const recommended = useModel(userModel, ({level}) => recommendedLevel(level));
  return (
    <BasePage {...fetchState} {...coloredBar(pageTitle, pageColor)}>
      {background ? (
        <Picture
          source={{uri: getWholeUrl(background)}}
          fit="stretch"
          style={[StyleSheet.absoluteFill, styles.background]}
        />
      ) : null}
      <ScrollView contentContainerStyle={styles.list}>
        {THEME_LEVELS.map((level, index) => {
          const {lessons = [], description} = chapters[index] ?? {};
          const [lesson] = lessons;
          return (
            lesson && (
              <ThemeLessonCard
                key={lesson.id}
                courseId={courseId}
                lesson={lesson}
                status={progress?.find(({lessonId}) => lessonId === lesson.id)?.status}
                description={description}
                level={level}
                recommend={index === recommended}
                lessonType={lessonType}
              />
            )
          );
        })}
      </ScrollView>
    </BasePage>
  );
}

const styles = createStyle({
  background: {width: '100%', height: '100%'},
  list: {alignItems: 'center', paddingTop: 28},
});
