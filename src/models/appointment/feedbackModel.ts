import {$api} from '../core/api';
import {Model} from '../core/Model';
import {path} from '../core/request';

/** Whether the family has rated a class. */
class FeedbackModel extends Model<object> {
  protected initialState = {};

  getFeedback = this.request((appointmentId: number) =>
    $api.get<{hasFeedback?: boolean}>(path`/s/appointments/${appointmentId}/feedback`),
  );
}

export const feedbackModel = new FeedbackModel();
