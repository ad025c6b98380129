import {device} from './device.ts';
import {gallery} from './gallery.ts';
import {push} from './push.ts';
import {signIn} from './signIn.ts';

/** Something the phone's owner or the outside world can do, beside the phone. `tellApp` and `onApp` link it to the app. */
export type Panel = {title: string; draw: () => Node[]};

export const panels: Panel[] = [signIn, device, push, gallery];
