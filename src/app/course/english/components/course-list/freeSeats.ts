import type {CourseSeriesId} from '@/constants/courses';
import {remainSeatModel} from '@/models/course/remainSeatModel';
import {userModel} from '@/models/user/userModel';
import {nowIsTomorrow} from '@/utils/dates';
import {log} from '@/utils/log';
import type {ListedLesson} from '../../../components/lesson-list/listedLessons';
import {seatsByUnit} from '../../../components/lesson-list/seatsByUnit';
import {pickSeatBusinessEntity} from './seatEntity';

async function findBusinessEntity(isTomorrow: number, seriesId?: CourseSeriesId) {
  try {
    await userModel.getUserInfo(true);
    return await pickSeatBusinessEntity({seriesId, version: userModel.state.version, isTomorrow});
  } catch (error) {
    log('free seats', error);
    return undefined;
  }
}

/** For a list's `onNear`: loads a unit's free seats when the list comes near it. The rows also work without them. */
export function freeSeatsOf(rows: readonly ListedLesson[], seriesId?: CourseSeriesId) {
  const isTomorrow = nowIsTomorrow();
  const found = findBusinessEntity(isTomorrow, seriesId);
  return seatsByUnit(rows, async lessonIds => {
    const businessEntityId = await found;
    if (businessEntityId === undefined) remainSeatModel.clearSeat(lessonIds);
    else remainSeatModel.getSeats({lessonIds, businessEntityId, isTomorrow});
  });
}
