import {$api} from '../core/api';
import {ApiShowType} from '../core/request';
import {SignedInModel} from '../passport/SignedInModel';
import type {CampKey} from './receptionPlanModel';

/** Classes of the camps are not booked ahead: a child asks for one when it wants to enter. */
class ReceptionAppointmentModel extends SignedInModel<object> {
  protected initialState = {};

  makeAppointment = this.request((lesson: CampKey & {lessonId: number}) =>
    $api.post<{roomId?: number}>('/s/receptions/v2/appointments', {
      body: lesson,
      showType: ApiShowType.Modal,
      hideUnanswered: true,
    }),
  );
}

export const receptionAppointmentModel = new ReceptionAppointmentModel();
