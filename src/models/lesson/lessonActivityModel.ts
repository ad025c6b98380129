import {$api} from '../core/api';
import {Model} from '../core/Model';
import {path} from '../core/request';
import type {MaterialActivity} from './materialRecords';

type Activities = {activities: readonly MaterialActivity[]};

/** The materials of lessons, by lesson id. A single material is returned to the caller, but not stored. */
class LessonActivityModel extends Model<Record<number, Activities | undefined>> {
  protected initialState: Record<number, Activities | undefined> = {};

  getActivityById = this.request(
    (lessonId: number, activityIds: readonly number[] = []) =>
      $api.get<Activities>(path`/courses/lessons/${lessonId}/activities`, {
        needs: ['activities'],
        query: {activityIds: activityIds.join(','), noCache: 1},
      }),
    (state, {response}, lessonId, activityIds) => {
      if (activityIds && activityIds.length > 1) state[lessonId] = response;
    },
  );
}

export const lessonActivityModel = new LessonActivityModel();
