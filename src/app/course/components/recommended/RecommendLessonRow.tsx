import {memo} from 'react';
import {bookLesson} from '@/app/components/lessons/lesson-actions/bookLesson';
import {useBookedClass, useLessonStatus} from '@/app/components/lessons/lesson-actions/lessonState';
import {useFreeSeats} from '@/app/components/lessons/lesson-actions/useFreeSeats';
import {ClassTime, FreeSeats, LessonRow} from '@/app/components/lessons/LessonRow';
import {LessonStatusTag} from '@/app/components/lessons/LessonStatusTag';
import {navigate} from '@/app/navigation/navigate';
import type {CourseSeriesId} from '@/constants/courses';
import {LessonStatus} from '@/constants/lessons';
import {APP_IDS} from '@/constants/subjects';
import {useModel} from '@/models/core/Model';
import {courseModel} from '@/models/course/courseModel';
import {getLessons, statusIsDone} from '@/models/course/courseRules';
import {formatClassTime} from '@/utils/dates';
import {lessonWords} from './lessonWords';

export type RecommendedLesson = {
  courseId: number;
  lessonId: number;
  appId: APP_IDS;
  seriesId?: CourseSeriesId;
  /** The lesson can be booked outside its period. */
  skipPeriod?: boolean;
  /** The child learns the course that the page is about. */
  enableAppointment: boolean;
};

/** A lesson that the service advises to book now. */
export const RecommendLessonRow = memo(function RecommendLessonRow({
  courseId,
  lessonId,
  appId,
  seriesId,
  skipPeriod,
  enableAppointment,
}: RecommendedLesson) {
  const course = useModel(courseModel, courses => courses[courseId]);
  const status = useLessonStatus(courseId, lessonId);
  const appointment = useBookedClass(lessonId);
  const freeSeats = useFreeSeats(lessonId);
  const lesson = getLessons(course).find(({id}) => id === lessonId);
  if (!lesson) return null;
  const {shortName, url} = lessonWords(lesson, appId);

  const open = () => navigate('LessonDetailPage', {lessonId, courseId, appId, skipPeriod});
  const book = () =>
    bookLesson(
      {
        lessonName: shortName,
        ownName: lesson.name,
        courseName: course?.name,
        lessonId,
        courseId,
        seriesId,
        trial: lesson.trial,
        appId,
        skipPeriod,
      },
      enableAppointment,
    );
  return (
    <LessonRow
      isShort
      lesson={{name: shortName, url, isTrial: lesson.trial}}
      foot={
        appointment ? (
          <ClassTime time={formatClassTime(appointment.beginAt)} />
        ) : (
          freeSeats && <FreeSeats title={freeSeats} />
        )
      }
      button={
        !appointment && statusIsDone(status) ? (
          <LessonStatusTag size="sm" status={status} />
        ) : (
          <LessonStatusTag
            type="button"
            status={appointment ? LessonStatus.Booked : LessonStatus.Book}
            onPress={book}
          />
        )
      }
      onPress={open}
    />
  );
});
