import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';
import type {LessonReviewRecord} from './lessonRecords';

/** The classes that can be watched again: with the Chinese teacher, and with the foreign one. */
export type LessonReviews = {cn?: LessonReviewRecord; foreign?: LessonReviewRecord};

/** What the child may watch again of each lesson, by lesson id. */
class LessonReviewModel extends SignedInModel<Record<number, LessonReviews | undefined>> {
  protected initialState: Record<number, LessonReviews | undefined> = {};

  getLessonReview = this.request(
    (lessonId: number) => $api.get<LessonReviews>('/s/appointments/reviews', {query: {lessonId}}),
    (state, {response}, lessonId) => {
      state[lessonId] = response;
    },
  );
}

export const lessonReviewModel = new LessonReviewModel();
