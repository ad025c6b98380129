import {userCourseModel} from '@/models/course/userCourseModel';
import {userLessonModel} from '@/models/lesson/userLessonModel';

/** Reads how far the child is with a lesson. The list behind the page then shows the same status. */
export async function loadProgress(courseId: number, lessonId: number, withHomework: boolean) {
  const {status} = (await userLessonModel.getLesson(courseId, lessonId, false, withHomework)).response;
  if (status) userCourseModel.updateStatus({courseId, lessonId, status});
}
