import type {CourseSeriesId} from '@/constants/courses';
import {remainSeatModel} from '@/models/course/remainSeatModel';
import {userModel} from '@/models/user/userModel';
import {nowIsTomorrow} from '@/utils/dates';
import {log} from '@/utils/log';
import type {ListedLesson} from '../../../components/lesson-list/listedLessons';
import {pickSeatBusinessEntity} from './seatEntity';

/** Asks for the free seats of a course, unit by unit. They are a hint: without them the rows say nothing. */
export async function loadFreeSeats(rows: readonly ListedLesson[], seriesId?: CourseSeriesId) {
  const isTomorrow = nowIsTomorrow();
  let businessEntityId: number | undefined;
  try {
    await userModel.getUserInfo(true);
    businessEntityId = await pickSeatBusinessEntity({seriesId, version: userModel.state.version, isTomorrow});
  } catch (error) {
    log('free seats', error);
  }
  for (const wanted of new Set(rows.map(({unit}) => unit))) {
    const lessonIds = rows.filter(({unit}) => unit === wanted).map(({lesson}) => lesson.id);
    if (businessEntityId === undefined) remainSeatModel.clearSeat(lessonIds);
    else remainSeatModel.getSeats({lessonIds, businessEntityId, isTomorrow});
  }
}
