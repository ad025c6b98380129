import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';

/** Tells the service that the child has dealt with a call to class. */
class ScheduleActiveModel extends SignedInModel<object> {
  protected initialState = {};

  /** `activeAt` is in unix seconds. */
  update = this.request(
    (activeAt: number) => $api.post('/s/schedules/students/active', {body: {activeAt}}),
    (_, {response}) => response ?? {},
  );
}

export const scheduleActiveModel = new ScheduleActiveModel();
