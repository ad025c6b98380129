import {resetStore} from '../core/Model';
import {passportModel} from './passportModel';

/** Ends the sign-in. The request takes the old token along before the store forgets it, and nobody waits for its answer. */
export function signOut() {
  passportModel.logout();
  resetStore();
}
