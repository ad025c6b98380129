import {FailedDownload} from '@/platform/failedDownload';
import {files} from '@/platform/files';
import {download} from './downloads';
import {log} from './log';
import {storage, type StorageKey} from './storage';
import {getRootUrl, getUrlLastPathNameSegment, getWholeUrl} from './urls';

/** Where files go that name no folder of their own. */
export const DOWNLOAD_DIR = 'download';

/** Noted in place of a path when the host has no file. */
const NO_FILE = '';

/** The address without query in URL-safe Base64. */
function idOf(uri: string) {
  const bytes = new TextEncoder().encode(getRootUrl(uri));
  return btoa(String.fromCharCode(...bytes))
    .replace(/\+/g, '-')
    .replace(/\//g, '_')
    .replace(/=+$/, '');
}

function fileOf(uri: string, folder: string) {
  const extension = /\.([a-z\d]*)$/i.exec(getUrlLastPathNameSegment(uri))?.[1] ?? '';
  // No phone takes names of more than 255 characters, so a long one goes on in a folder.
  const name = idOf(uri).replace(/.{200}(?=.)/g, '$&/');
  return `${folder}/${name}.${extension}`;
}

/** Fetches a file, also one that is there. Answers its local path. `key` remembers what the host does not have. */
export async function downloadFile(uri: string, key: StorageKey<string>, folder: string = DOWNLOAD_DIR) {
  const file = fileOf(uri, folder);
  try {
    await download(getWholeUrl(uri), file);
  } catch (error) {
    if (error instanceof FailedDownload && error.isMissing) storage.save(key, NO_FILE, null, idOf(uri));
    throw error;
  }
  storage.remove(key, idOf(uri));
  return files.localPath(file);
}

/** The local path of a file that is there, or null. */
export async function findLocalFile(uri: string, key: StorageKey<string>, folder: string = DOWNLOAD_DIR) {
  try {
    const file = fileOf(uri, folder);
    if (await files.exists(file)) return await files.localPath(file);
    // Earlier versions of the app noted under each address where its file lies.
    const noted = storage.load(key, idOf(uri));
    return noted && (await files.exists(noted)) ? await files.localPath(noted) : null;
  } catch (error) {
    log('find local file error=', error);
    return null;
  }
}

/** Whether the host had no such file when it was last asked. */
export const isKnownMissing = (uri: string, key: StorageKey<string>) => storage.load(key, idOf(uri)) === NO_FILE;

/** The local path of an address whose file is fetched once and kept. Addresses that differ by their query share it. */
export const fetchLocalFile = async (uri: string, key: StorageKey<string>, folder?: string) =>
  (await findLocalFile(uri, key, folder)) ?? downloadFile(uri, key, folder);
