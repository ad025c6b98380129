import {$api} from '../core/api';
import {Model} from '../core/Model';
import {passportModel} from '../passport/passportModel';

/** The signed-in child. */
export type UserRecord = {id?: number; nickname?: string; localNickname?: string; gender?: number};

class UserModel extends Model<UserRecord> {
  protected initialState = {};

  getUserInfo = this.request(
    () => $api.get<UserRecord>('/s/user'),
    (_, {response}) => response,
  );

  constructor() {
    super();
    this.when(passportModel.logout, () => this.initialState);
  }
}

export const userModel = new UserModel();
