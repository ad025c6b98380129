import {useEffect} from 'react';
import {appointmentModel} from '@/models/appointment/appointmentModel';

/** For pages that a link may open before anything is known of the child's classes, which tell what stands in them. */
export function useBookedClass(appointmentId?: number) {
  useEffect(() => {
    const isKnown = appointmentModel.state.some(({id}) => id === appointmentId);
    if (appointmentId !== undefined && !isKnown) void appointmentModel.getAppointment(true);
  }, [appointmentId]);
}
