import {appointmentModel} from '@/models/appointment/appointmentModel';
import {succeeded} from '@/models/core/succeeded';
import {useSingleRun} from '../kit/hooks/useSingleRun';

/** Changes something about a booked class and reads the classes anew; `onDone` follows when that was done. */
export const useClassChange = (onDone?: () => void) =>
  useSingleRun(async (change: () => Promise<unknown>) => {
    await change();
    // What was changed stands, also when the classes can't be read now.
    await succeeded(appointmentModel.getAppointment());
    onDone?.();
  });
