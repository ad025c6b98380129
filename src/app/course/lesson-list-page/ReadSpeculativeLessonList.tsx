import {CourseSeriesId, ReadSpeculativeOldCourseId} from '@/constants/courses';
import {APP_IDS} from '@/constants/subjects';
import {useText} from '@/localization/catalogue';
import {LessonListTemplateA} from '../components/lesson-list-template-a/LessonListTemplateA';
import {RecommendShapes} from '../components/recommended/RecommendShapes';
import {SeriesLessons} from '../components/series-lessons/SeriesLessons';

const place = {appId: APP_IDS.READ_SPECULATIVE, seriesId: CourseSeriesId.ReadSpeculative};

export const ReadSpeculativeLessonList = () => (
  <SeriesLessons {...place} listShapes={<RecommendShapes />} title={useText().course.readSpeculative}>
    {courseId => (
      <LessonListTemplateA {...place} courseId={courseId} oldCourseId={ReadSpeculativeOldCourseId[courseId]} />
    )}
  </SeriesLessons>
);
