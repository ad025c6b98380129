import {$api} from '../core/api';
import {path} from '../core/request';
import {SignedInModel} from '../passport/SignedInModel';
import type {CommentTeacherRecord} from './artRecords';

/** The teachers who look at pictures of art classes, by id. */
class CreationCommentTeacherModel extends SignedInModel<Record<number, CommentTeacherRecord | undefined>> {
  protected initialState: Record<number, CommentTeacherRecord | undefined> = {};

  getCommentTeacherInfo = this.request(
    (teacherId: number) => $api.get<CommentTeacherRecord>(path`s/teachers/${teacherId}`),
    (state, {response}, teacherId) => {
      state[teacherId] = response;
    },
  );
}

export const creationCommentTeacherModel = new CreationCommentTeacherModel();
