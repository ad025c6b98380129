import {Model} from '../core/Model';
import {passportModel} from './passportModel';
import {tokenModel} from './tokenModel';

/** A model of what belongs to the signed-in child: once the sign-in has ended it is empty, and so are its caches. */
export abstract class SignedInModel<State> extends Model<State> {
  constructor() {
    super();
    // The answer may come when somebody else has signed in.
    const emptyWhenOver = (state: State) => {
      if (tokenModel.isLogin()) return state;
      this.clearCaches();
      return this.initialState;
    };
    this.when(passportModel.logout, emptyWhenOver);
    this.whenFailed(passportModel.logout, emptyWhenOver);
    this.whenFailed(tokenModel.refreshToken, emptyWhenOver);
  }
}
