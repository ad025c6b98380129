import {$api} from '../core/api';
import {path} from '../core/request';
import {SignedInModel} from '../passport/SignedInModel';
import type {LessonProgressRecord} from './records';

const CACHE_MS = 5 * 60 * 1000;

/** The child's progress by lesson id, for each lesson that a screen has asked for. */
class UserLessonModel extends SignedInModel<Record<number, LessonProgressRecord | undefined>> {
  protected initialState: Record<number, LessonProgressRecord | undefined> = {};

  getLesson = this.request(
    (courseId: number, lessonId: number, useCache: boolean = false, withHomework: boolean = false) =>
      $api.get<LessonProgressRecord>(path`/s/progress/courses/${courseId}/lessons/${lessonId}`, {
        query: {withHomework: Number(withHomework)},
        throttle: {duration: CACHE_MS, enable: useCache},
      }),
    (state, {response}, _, lessonId) => {
      state[lessonId] = response;
    },
  );
}

export const userLessonModel = new UserLessonModel();
