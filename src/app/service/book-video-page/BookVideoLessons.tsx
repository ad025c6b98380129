import {useMemo} from 'react';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {usePageData} from '@/app/components/kit/hooks/usePageData';
import {toSceneScale} from '@/app/components/kit/style/createStyle';
import {
  classRow,
  listRows,
  rowsOfVideos,
  unitsOf,
  rowOfVideo,
  type VideoRow,
} from '@/app/components/lessons/video-lessons/videoRows';
import {VideoLessonList} from '@/app/components/lessons/video-lessons/VideoLessonList';
import {VideoLessonShapes} from '@/app/components/lessons/video-lessons/VideoLessonShapes';
import {CourseSeriesId} from '@/constants/courses';
import {useModel} from '@/models/core/Model';
import {courseModel} from '@/models/course/courseModel';
import type {CourseRecord} from '@/models/course/courseRecords';
import {userCourseModel} from '@/models/course/userCourseModel';
import {ClassLessonCard} from './ClassLessonCard';
import {hasVideos} from './levels';
import {VideoLessonCard} from './VideoLessonCard';

function contentOf(course: CourseRecord) {
  if (course.seriesId === CourseSeriesId.Thinking) return rowsOfVideos;
  return hasVideos(course) ? rowOfVideo : classRow;
}

/** The heights of the cards, in design units. */
const VIDEO_HEIGHT = 168;
export const CLASS_HEIGHT = 232;
const GAP = 16;
const heightOfVideo = () => toSceneScale(VIDEO_HEIGHT + GAP);
const heightOfClass = () => toSceneScale(CLASS_HEIGHT + GAP);

const NO_ROWS: VideoRow[] = [];

/** The lessons of one level with its units. */
export function BookVideoLessons({courseId}: {courseId: number}) {
  const course = useModel(courseModel, courses => courses[courseId]);
  const {fetchState} = usePageData(
    {
      course: {load: () => courseModel.getCourse(courseId), on: ['open']},
      progress: () => userCourseModel.course(courseId),
    },
    [courseId],
  );
  const rows = useMemo(() => (course ? listRows(course.id, unitsOf(course), contentOf(course)) : NO_ROWS), [course]);
  const isOfVideos = course !== undefined && hasVideos(course);
  return (
    <BasePage
      isChildComponent
      {...fetchState}
      shapes={<VideoLessonShapes height={isOfVideos ? VIDEO_HEIGHT : CLASS_HEIGHT} />}
      showEmpty={rows.length === 0}>
      <VideoLessonList
        courseId={courseId}
        rows={rows}
        unitCount={course?.chapters?.length ?? 0}
        heightOf={isOfVideos ? heightOfVideo : heightOfClass}
        opensAfterWatched={isOfVideos}
        renderRow={row => (isOfVideos ? <VideoLessonCard row={row} rows={rows} /> : <ClassLessonCard row={row} />)}
      />
    </BasePage>
  );
}
