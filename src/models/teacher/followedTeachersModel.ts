import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';

export type FollowedTeacher = {
  teacherId: number;
  /** Absent when the teacher's own record is gone. */
  teacher?: {
    id: number;
    age: number;
    countryId: number;
    gender: number;
    nickname: string;
    headerSmall?: string;
  };
  /** Absent for a teacher whom nobody has rated yet. */
  performance?: {teacherRating180d?: number};
};

const QUERY = `query {
  followedTeacherList {
    teacherId
    teacher { id age countryId gender nickname headerSmall }
    performance { teacherRating180d }
  }
}`;

/** The teachers whom the family follows. */
class FollowedTeachersModel extends SignedInModel<FollowedTeacher[]> {
  protected initialState: FollowedTeacher[] = [];

  fetchMyFollowedTeachers = this.request(
    () => $api.graphql<{followedTeacherList?: FollowedTeacher[]}>('/s/graphql', QUERY),
    (_, {response}) => response.data.followedTeacherList ?? [],
  );
}

export const followedTeachersModel = new FollowedTeachersModel();
