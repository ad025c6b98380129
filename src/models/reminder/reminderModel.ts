import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';

/** How the service calls for a child who is late for a class. */
export enum ReminderType {
  None,
  Message,
  PhoneCall,
}

class ReminderModel extends SignedInModel<{type?: ReminderType}> {
  protected initialState = {};

  getReminders = this.request(
    () => $api.get<{type?: ReminderType}>('/s/reminders'),
    (_, {response}) => response,
  );
  setReminders = this.request(
    (type: ReminderType) => $api.put<{type?: ReminderType}>('/s/reminders', {body: {type}}),
    (_, {response}, type) => ({type, ...response}),
  );
}

export const reminderModel = new ReminderModel();
