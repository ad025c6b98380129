import {files} from '@/platform/files';
import type {ExpectedFile} from '@/platform/files.types';

type OnProgress = (fraction: number) => void;
type Transfer = {done: Promise<void>; stop: () => void; watchers: OnProgress[]};

/** When nothing comes for so long, all is given up, so that another try begins anew. */
const STALLED_MS = 30_000;

const transfers = new Map<string, Transfer>();
let removal: Promise<unknown> | undefined;
let watchdog: ReturnType<typeof setTimeout> | undefined;

/** Transfers wait for one another, so a single one may well be silent for long. */
function noteProgress() {
  clearTimeout(watchdog);
  if (transfers.size > 0) watchdog = setTimeout(() => transfers.forEach(({stop}) => stop()), STALLED_MS);
}

function start(url: string, path: string, expected: ExpectedFile): Transfer {
  const controller = new AbortController();
  const watchers: OnProgress[] = [];
  const onProgress = (done: number, total?: number) => {
    noteProgress();
    if (total) watchers.forEach(watch => watch(Math.min(1, done / total)));
  };
  const transfer = async () => {
    await removal;
    noteProgress();
    await files.fetch(url, path, {...expected, signal: controller.signal, onProgress});
  };
  const done = transfer().finally(() => {
    transfers.delete(path);
    noteProgress();
  });
  return {done, stop: () => controller.abort(), watchers};
}

/**
 * Fetches an address into a file of the app's own folder (see `files`). The file is there whole or not at all, and who
 * asks for one that is on its way waits for the same transfer. Fails with a `FailedDownload` when the host refuses;
 * its `isMissing` says that there is no such file.
 *
 * await download(SPEECH_MODEL.url, 'model.ptl', {bytes: SPEECH_MODEL.bytes, sha256: SPEECH_MODEL.sha256});
 */
export function download(
  url: string,
  path: string,
  {onProgress, ...expected}: ExpectedFile & {onProgress?: OnProgress} = {},
) {
  const transfer = transfers.get(path) ?? start(url, path, expected);
  transfers.set(path, transfer);
  if (onProgress) transfer.watchers.push(onProgress);
  return transfer.done;
}

/** Removes a folder of downloaded files. Transfers into it fail, and later ones wait until it is gone. */
export async function removeDownloads(folder: string) {
  const running = [...transfers].filter(([path]) => path.startsWith(`${folder}/`)).map(([, transfer]) => transfer);
  running.forEach(({stop}) => stop());
  const removing = Promise.allSettled(running.map(({done}) => done)).then(() => files.remove(folder));
  removal = removing.catch(() => undefined);
  await removing;
}
