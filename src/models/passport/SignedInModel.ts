import {isRealFail} from '@/utils/signIn';
import {Model} from '../core/Model';
import {passportModel} from './passportModel';
import {tokenModel} from './tokenModel';

/** A model of what belongs to the signed-in child: once the sign-in has ended it is empty, and so are its caches. */
export abstract class SignedInModel<State> extends Model<State> {
  constructor() {
    super();
    this.when(passportModel.logout, () => this.initialState);
    this.whenFailed(tokenModel.refreshToken, (state, failure) => (isRealFail(failure) ? this.initialState : state));
    passportModel.logout.on('start', () => this.clearCaches());
    tokenModel.refreshToken.on('failure', failure => isRealFail(failure) && this.clearCaches());
  }
}
