import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';
import {keyOfCamp, type CampKey} from './receptionPlanModel';
import type {ReceptionTimelineRecord} from './receptionRecords';

type OptionalField = 'status' | 'lessonDetail';
type SentEntry = Omit<ReceptionTimelineRecord, OptionalField> & Partial<Pick<ReceptionTimelineRecord, OptionalField>>;

type Timelines = Record<number, readonly ReceptionTimelineRecord[] | undefined>;

/** The lessons of the camps, by `keyOfCamp`: the pages of two camps may lie one above the other. */
class ReceptionScheduleCourseListModel extends SignedInModel<Timelines> {
  protected initialState: Timelines = {};

  getScheduledCourseList = this.request(
    ({campId, courseId}: CampKey) =>
      $api.list<SentEntry>('/s/receptions/v2/timelines', {
        accepts: 'nothing',
        query: {courseId, campId},
        inOrder: true,
        part: `${campId} ${courseId}`,
      }),
    (state, {response}, camp) => {
      state[keyOfCamp(camp)] = response.map(entry => ({
        status: 0,
        lessonDetail: {id: entry.lessonId, courseId: entry.courseId, name: ''},
        ...entry,
      }));
    },
  );
}

export const receptionScheduleCourseListModel = new ReceptionScheduleCourseListModel();
