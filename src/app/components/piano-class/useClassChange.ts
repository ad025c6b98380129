import {appointmentModel} from '@/models/appointment/appointmentModel';
import {succeeded} from '@/models/core/succeeded';
import {useSingleRun} from '../kit/hooks/useSingleRun';

/** Changes something about a booked class and reads the classes anew; `onDone` follows when that was done. */
export const useClassChange = (onDone?: () => void) =>
  useSingleRun(async (change: () => Promise<unknown>) => {
    try {
      await change();
    } finally {
      // What was changed stands, also when its answer was lost or the classes can't be read now.
      await succeeded(appointmentModel.getAppointment());
    }
    onDone?.();
  });
