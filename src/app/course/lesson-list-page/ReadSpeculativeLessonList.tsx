import {CourseSeriesId, ReadSpeculativeOldCourseId} from '@/constants/courses';
import {APP_IDS} from '@/constants/subjects';
import {useText} from '@/localization/catalogue';
import {LessonListTemplateA} from '../components/lesson-list-template-a/LessonListTemplateA';
import {RecommendShapes} from '../components/recommended/RecommendShapes';
import {SeriesLessons} from '../components/series-lessons/SeriesLessons';

const series = {appId: APP_IDS.READ_SPECULATIVE, seriesId: CourseSeriesId.ReadSpeculative};

export const ReadSpeculativeLessonList = () => (
  <SeriesLessons {...series} listShapes={<RecommendShapes />} title={useText().course.readSpeculative}>
    {courseId => (
      <LessonListTemplateA {...series} courseId={courseId} oldCourseId={ReadSpeculativeOldCourseId[courseId]} />
    )}
  </SeriesLessons>
);
