import {getLocalImagePath} from '@/app/components/tests/questions/questionFiles';
import {localPathOf, type FilesList} from '@/models/file/fileLists';

/** What a `LottieView` shows of a question or an option: its animation, or its picture until that is there. */
export const pictureSources = (filesList: FilesList, {logoUri, lottieUri}: {logoUri?: string; lottieUri?: string}) => ({
  imageSource: getLocalImagePath(filesList, logoUri),
  lottieSource: localPathOf(filesList, lottieUri),
});

export type PictureSources = ReturnType<typeof pictureSources>;
