import {APP_IDS} from '@/constants/subjects';
import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';

/** What a parent says of a class. */
export type TeacherFeedbackRecord = {
  id: number;
  studentId: number;
  /** Absent when the child has left the school. */
  student?: {id: number; nickname: string; avatar?: string; mobileSuffix?: string};
  /** Out of five stars. */
  rating: number;
  review?: string;
  course?: {id: number; level: number; name: string; abbreviation?: string; seriesId: number};
  lesson?: {id: number; name: string};
  /** When the class began, in unix seconds. */
  beginAt: number;
};

type Feedbacks = {total: number; page: number; pageSize: number; result: readonly TeacherFeedbackRecord[]};

const QUERY = `query ($teacherId: Int!, $page: Int, $pageSize: Int, $appId: Int) {
  teacherFeedbacks(teacherId: $teacherId, page: $page, pageSize: $pageSize, appId: $appId) {
    total page pageSize
    result {
      id studentId rating review beginAt
      student { id nickname avatar mobileSuffix }
      course { id level name abbreviation seriesId }
      lesson { id name }
    }
  }
}`;

/** What parents say of the teacher who was asked for last, page by page. */
class TeacherFeedbackModel extends SignedInModel<Feedbacks> {
  protected initialState: Feedbacks = {total: 0, page: 0, pageSize: 0, result: []};

  fetchTeacherFeedbackList = this.request(
    (teacherId: number, appId: APP_IDS = APP_IDS.ENGLISH, page: number, pageSize: number) =>
      $api.graphql<{teacherFeedbacks: Feedbacks}>(
        '/s/graphql',
        QUERY,
        {teacherId, page, pageSize, appId},
        {newestOnly: true},
      ),
    (state, {response}) => {
      const {result, ...place} = response.data.teacherFeedbacks;
      // A comment that came meanwhile moves the others on, so that a page may bring some again.
      const known = place.page === 1 ? [] : state.result.filter(({id}) => !result.some(one => one.id === id));
      return {...place, result: [...known, ...result]};
    },
  );
}

export const teacherFeedbackModel = new TeacherFeedbackModel();
