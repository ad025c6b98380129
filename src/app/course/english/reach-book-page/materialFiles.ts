import {createContext, useCallback, useContext} from 'react';
import {FILE_PREFIX} from '@/constants/app';
import {localPathOf, type FilesList} from '@/models/file/fileLists';

/** The files of the open material. Other pages may fetch theirs meanwhile, so it keeps its own list. */
export const MaterialFiles = createContext<FilesList>({});

/** Where a file of the material lies on this device. */
export function useFilePath() {
  const files = useContext(MaterialFiles);
  return useCallback((uri: string) => localPathOf(files, uri), [files]);
}

/** The same for pictures. */
export function usePictureSource() {
  const pathOf = useFilePath();
  return (uri: string) => ({uri: FILE_PREFIX + (pathOf(uri) ?? '')});
}
