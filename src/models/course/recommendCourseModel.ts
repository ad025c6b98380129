import type {RecommendType} from '@/constants/subjects';
import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';
import type {RecommendLessonsRecord} from './courseRecords';

type State = Record<number, RecommendLessonsRecord | undefined>;

/** The lessons that the service advises the child to book now, by course id. */
class RecommendCourseModel extends SignedInModel<State> {
  protected initialState: State = {};

  getRecommendLessonList = this.request(
    (courseId: number, type: RecommendType) =>
      $api.get<RecommendLessonsRecord>('/s/schedules/available/lessons', {query: {courseId, type}}),
    (state, {response}, courseId) => {
      state[courseId] = response;
    },
  );
}

export const recommendCourseModel = new RecommendCourseModel();
