import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';

export type StudentRecord = {id: number; headerSmall?: string};

/** The profile pictures of the family's children. */
class StudentListModel extends SignedInModel<readonly StudentRecord[]> {
  protected initialState: readonly StudentRecord[] = [];

  getStudentList = this.request(
    (ids: readonly number[]) => $api.list<StudentRecord>('/s/students/list', {query: {ids: ids.join(',')}}),
    (_, {response}) => response,
  );
}

export const studentListModel = new StudentListModel();
