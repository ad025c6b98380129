import {files} from '@/platform/files';
import type {ExpectedFile} from '@/platform/files.types';

type OnProgress = (fraction: number) => void;
type Transfer = {done: Promise<void>; stop: () => void; watchers: OnProgress[]};

/** A transfer that brings nothing for so long is given up, so that another try is a new one. */
const STALLED_MS = 30_000;

const transfers = new Map<string, Transfer>();
let removal: Promise<unknown> | undefined;

function start(url: string, path: string, expected: ExpectedFile): Transfer {
  const controller = new AbortController();
  const watchers: OnProgress[] = [];
  const stop = () => controller.abort();
  const transfer = async () => {
    await removal;
    let timer = setTimeout(stop, STALLED_MS);
    const onProgress = (done: number, total?: number) => {
      clearTimeout(timer);
      timer = setTimeout(stop, STALLED_MS);
      if (total) watchers.forEach(watch => watch(Math.min(1, done / total)));
    };
    try {
      await files.fetch(url, path, {...expected, signal: controller.signal, onProgress});
    } finally {
      clearTimeout(timer);
    }
  };
  return {done: transfer().finally(() => transfers.delete(path)), stop, watchers};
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
