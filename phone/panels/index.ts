import {calendar} from './calendar.ts';
import {device} from './device.ts';
import {gallery} from './gallery.ts';
import {home} from './home.ts';
import {permissions} from './permissions.ts';
import {push} from './push.ts';
import {signIn} from './signIn.ts';
import {storeAccount} from './storeAccount.ts';
import {supportLog} from './supportLog.ts';
import {updates} from './updates.ts';

/** Something the phone's owner or the outside world can do, beside the phone. `tellApp` and `onApp` link it to the app. */
export type Panel = {title: string; draw: () => Node[]};

export const panels: Panel[] = [
  signIn,
  device,
  permissions,
  home,
  storeAccount,
  push,
  calendar,
  updates,
  supportLog,
  gallery,
];
