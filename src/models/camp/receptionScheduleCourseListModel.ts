import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';
import type {CampKey} from './receptionPlanModel';
import type {ReceptionTimelineRecord} from './receptionRecords';

type SentEntry = Omit<ReceptionTimelineRecord, 'lessonDetail'> & Partial<Pick<ReceptionTimelineRecord, 'lessonDetail'>>;

/** The lessons of the camp that was asked for last. */
class ReceptionScheduleCourseListModel extends SignedInModel<readonly ReceptionTimelineRecord[]> {
  protected initialState: readonly ReceptionTimelineRecord[] = [];

  getScheduledCourseList = this.request(
    ({campId, courseId}: CampKey) =>
      $api.list<SentEntry>('/s/receptions/v2/timelines', {
        takes: 'nothing',
        query: {courseId, campId},
        newestOnly: true,
      }),
    (_, {response}) =>
      response.map(entry => ({lessonDetail: {id: entry.lessonId, courseId: entry.courseId, name: ''}, ...entry})),
  );
}

export const receptionScheduleCourseListModel = new ReceptionScheduleCourseListModel();
