import {Model} from '../core/Model';
import {onSignInChange} from '../core/signIn';

/** A model of what belongs to the signed-in child: once the sign-in has ended it is empty, and so are its caches. */
export abstract class SignedInModel<State> extends Model<State> {
  constructor() {
    super();
    onSignInChange(() => {
      this.resetWithStore();
      this.clearCaches();
    });
  }
}
