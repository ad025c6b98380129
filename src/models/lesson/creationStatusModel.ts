import {$api} from '../core/api';
import {path} from '../core/request';
import {SignedInModel} from '../passport/SignedInModel';
import type {WorkReviewRecord} from './records';

/** The picture that the child made for the art lesson that was asked for last. */
class CreationStatusModel extends SignedInModel<WorkReviewRecord> {
  protected initialState: WorkReviewRecord = {isAbsent: true};

  getStatus = this.request(
    (lessonId: number) =>
      $api.get<Partial<WorkReviewRecord> | undefined>(path`/s/lessons/${lessonId}/studentWorkReview/latest`, {
        takes: 'nothing',
        newestOnly: true,
      }),
    // Who was in no class of the lesson has no room.
    (_, {response}) => ({...response, isAbsent: response?.isAbsent ?? !response?.roomId}),
  );
}

export const creationStatusModel = new CreationStatusModel();
