import {CourseSeriesId} from '@/constants/courses';
import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';
import type {RecommendedCourseRecord} from './taskRecords';

/** The course of general English that suits the child; empty when there is none. */
class RecommendLessonModel extends SignedInModel<Partial<RecommendedCourseRecord>> {
  protected initialState = {};

  getLessons = this.request(
    () => $api.list<RecommendedCourseRecord>('/s/recommendation/lessons', {newestOnly: true}),
    (_, {response}) => response.find(({seriesId}) => seriesId === CourseSeriesId.Base) ?? {},
  );
}

export const recommendLessonModel = new RecommendLessonModel();
