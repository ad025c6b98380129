import {useText} from '@/localization/catalogue';
import {useModel} from '@/models/core/Model';
import {freeSeatsDay, remainSeatModel} from '@/models/course/remainSeatModel';

/** Says that a lesson can still be booked for today or tomorrow; nothing when no seat is left or nobody knows. */
export function useFreeSeats(lessonId: number) {
  const {todaySeatAppoint, tomorrowSeatAppoint} = useText().course;
  const day = useModel(remainSeatModel, seats => freeSeatsDay(seats[lessonId]));
  return day && {today: todaySeatAppoint, tomorrow: tomorrowSeatAppoint}[day];
}
