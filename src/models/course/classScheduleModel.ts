import {$api} from '../core/api';
import {path} from '../core/request';
import {SignedInModel} from '../passport/SignedInModel';
import type {ClassScheduleEntry} from './courseRecords';

const CACHED_MS = 5 * 60_000;

/** The timetable of the school class that was requested last. */
class ClassScheduleModel extends SignedInModel<ClassScheduleEntry[]> {
  protected initialState: ClassScheduleEntry[] = [];

  /** Days are "YYYY-MM-DD"; without them the whole timetable comes. */
  getClassSchedule = this.request(
    (classId: number, fromDate?: string, toDate?: string, useCache: boolean = true) =>
      $api.list<ClassScheduleEntry>(path`/s/localSchool/klasses/${classId}/klassProgresses`, {
        query: {fromDate, toDate},
        throttle: {duration: CACHED_MS, enable: useCache},
        newestOnly: true,
      }),
    (_, {response}) => response,
  );
}

export const classScheduleModel = new ClassScheduleModel();
