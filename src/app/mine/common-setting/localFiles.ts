import {STORAGE_FILE_CACHE_SIZE, STORAGE_TEST_ATTACHMENTS} from '@/constants/storageKeys';
import {TEST_DOWNLOAD_DIR} from '@/constants/tests';
import {bookModel} from '@/models/book/bookModel';
import {files} from '@/platform/files';
import {nowSeconds} from '@/utils/dates';
import {log} from '@/utils/log';
import {storage} from '@/utils/storage';
import {byteToMb} from '@/utils/values';

/** A measurement holds this long. */
const HOLDS_SECONDS = 6;

let measuredAt = -Infinity;

/** Megabytes of downloaded questions, as last measured. */
export const getStorageFilesSize = () => storage.load(STORAGE_FILE_CACHE_SIZE) ?? 0;

/** Megabytes of downloaded questions; 0 when they cannot be measured. */
export async function getLocalFilesSize() {
  if (nowSeconds() - measuredAt < HOLDS_SECONDS) return getStorageFilesSize();
  try {
    const size = byteToMb(await files.size(TEST_DOWNLOAD_DIR));
    storage.save(STORAGE_FILE_CACHE_SIZE, size, null);
    measuredAt = nowSeconds();
    return size;
  } catch (error) {
    log('measure files error=', error);
    return 0;
  }
}

/** Deletes all downloaded questions and answers whether they are gone. */
export async function clearLocalFiles() {
  try {
    await files.remove(TEST_DOWNLOAD_DIR);
  } catch (error) {
    log('clear files error=', error);
    // Some of them may be gone.
    measuredAt = -Infinity;
    return false;
  }
  storage.remove(STORAGE_FILE_CACHE_SIZE);
  storage.clearIds(STORAGE_TEST_ATTACHMENTS);
  bookModel.clearBookDetail();
  return true;
}
