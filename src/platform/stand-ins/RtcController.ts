import {browserStore} from '../browserStore';
import type {NativeModule} from '../native.types';
import {settings} from '../settings';

declare module '../native.types' {
  interface NativeModules {
    /** What the app notes of its doings. */
    RtcController: {
      LogOut: (line: string) => void;
      /** Sends it to the service; 0 or true says that it arrived. */
      UploadLog: (userId: string) => Promise<number | boolean>;
    };
  }
}

const MOST_LINES = 500;
let lines: string[] = [];

async function upload(userId: string) {
  if (browserStore.get('phone:log') === 'fails') return 1;
  const body = JSON.stringify({userId, lines});
  const headers = {'content-type': 'application/json'};
  const {ok} = await fetch(`${settings.apiRoot}/phone/log`, {method: 'POST', headers, body});
  return ok ? 0 : 1;
}

export const RtcController: NativeModule<'RtcController'> = {
  LogOut: (line: string) => {
    lines = [...lines.slice(1 - MOST_LINES), line];
  },
  /** Older phones lack it. */
  get UploadLog() {
    return browserStore.get('phone:log') === 'missing' ? undefined : upload;
  },
};
