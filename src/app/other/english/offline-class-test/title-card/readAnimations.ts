import {getLocalImagePath} from '@/app/components/tests/questions/questionFiles';
import {localPathOf, type FilesList} from '@/models/file/fileLists';
import type {TestQuestion} from '@/models/test/testRecords';
import type {AnimationData} from '@/platform/animationPlayer.types';
import {files} from '@/platform/files';
import {log} from '@/utils/log';

const urisOf = ({lottieUri, lottie1Uri, options = []}: TestQuestion) =>
  [lottieUri, lottie1Uri, ...options.map(option => option.lottieUri)].flatMap(uri => uri || []);

async function read(filesList: FilesList, uri: string): Promise<AnimationData | string> {
  try {
    return JSON.parse(await files.readText(localPathOf(filesList, uri) ?? '')) as AnimationData;
  } catch (error) {
    log(uri, 'load fail,error =', error);
    return getLocalImagePath(filesList, uri);
  }
}

/** The animations of these questions by address. One that can't be read stands for itself by the address of its file. */
export async function readAnimations(questions: readonly TestQuestion[], filesList: FilesList) {
  const uris = [...new Set(questions.flatMap(urisOf))];
  return Object.fromEntries(await Promise.all(uris.map(async uri => [uri, await read(filesList, uri)] as const)));
}
