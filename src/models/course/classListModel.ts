import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';
import type {ClassRecord} from './courseRecords';

const CACHED_MS = 5 * 60_000;

/** The child's classes at a school of its town. */
class ClassListModel extends SignedInModel<ClassRecord[]> {
  protected initialState: ClassRecord[] = [];

  getClassList = this.request(
    (useCache: boolean = true) =>
      $api.list<ClassRecord>('/s/localSchool/klasses/me', {
        throttle: {duration: CACHED_MS, enable: useCache},
        inOrder: true,
      }),
    (_, {response}) => response,
  );
}

export const classListModel = new ClassListModel();
