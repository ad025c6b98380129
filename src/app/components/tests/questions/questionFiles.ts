import {FILE_PREFIX} from '@/constants/app';
import {localPathOf, type FilesList} from '@/models/file/fileLists';
import {getWholeUrl} from '@/utils/urls';

/** Where a sound is played from: this device, or the resource host for what was not downloaded. */
export const getLocalFilePath = (files: FilesList | undefined, uri?: string | null) =>
  localPathOf(files, uri) ?? getWholeUrl(uri);

/** The same for pictures. */
export function getLocalImagePath(files: FilesList | undefined, uri?: string | null) {
  const path = localPathOf(files, uri);
  return path ? FILE_PREFIX + path : getWholeUrl(uri);
}
