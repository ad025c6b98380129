import {chain} from '@/localization/catalogue';
import {canOperatorOneToOneAppointment} from '@/models/appointment/appointmentRules';
import {Alert} from '../../kit/alert/Alert';

/** Whether a one-to-one class can still be cancelled or change its teacher. If not, the parent is told why. */
export function mayStillChange(beginAt: number) {
  if (canOperatorOneToOneAppointment(beginAt)) return true;
  Alert.show({content: chain.appointment.oneToOne24HoursLimit, buttons: [{text: chain.common.gotIt}]});
  return false;
}
