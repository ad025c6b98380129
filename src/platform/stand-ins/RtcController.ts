import {browserStore} from '../browserStore';
import {settings} from '../settings';

const MOST_LINES = 500;
let lines: string[] = [];

async function upload(userId: string) {
  if (browserStore.get('phone:log') === 'fails') return 1;
  const body = JSON.stringify({userId, lines});
  const headers = {'content-type': 'application/json'};
  const {ok} = await fetch(`${settings.apiRoot}/phone/log`, {method: 'POST', headers, body});
  return ok ? 0 : 1;
}

export const RtcController = {
  LogOut: (line: string) => {
    lines = [...lines.slice(1 - MOST_LINES), line];
  },
  /** Older phones lack it. */
  get UploadLog() {
    return browserStore.get('phone:log') === 'missing' ? undefined : upload;
  },
};
