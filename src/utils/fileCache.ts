import {files} from '@/platform/files';
import {download} from './downloads';
import {log} from './log';
import {storage, type StorageKey} from './storage';
import {getRootUrl, getUrlLastPathNameSegment, getWholeUrl} from './urls';

/** Where files go that name no folder of their own. */
export const DOWNLOAD_DIR = 'download';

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

/** Fetches a file, also one that is there, and notes it under `key`. Answers its local path. */
export async function downloadFile(uri: string, key: StorageKey<string>, folder: string = DOWNLOAD_DIR) {
  const file = fileOf(uri, folder);
  await download(getWholeUrl(uri), file);
  storage.save(key, file, null, idOf(uri));
  return files.localPath(file);
}

/** The local path of a file that is there, or null. */
export async function findLocalFile(uri: string, key: StorageKey<string>) {
  try {
    const file = storage.load(key, idOf(uri));
    return file && (await files.exists(file)) ? await files.localPath(file) : null;
  } catch (error) {
    log('find local file error=', error);
    return null;
  }
}

/** The local path of an address whose file is fetched once and kept. Addresses that differ by their query share it. */
export const fetchLocalFile = async (uri: string, key: StorageKey<string>, folder?: string) =>
  (await findLocalFile(uri, key)) ?? downloadFile(uri, key, folder);
