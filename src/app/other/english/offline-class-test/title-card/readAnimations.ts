import {readAnimation} from '@/app/components/kit/lottie-view/readAnimation';
import {localPathOf, type FilesList} from '@/models/file/fileLists';
import type {TestQuestion} from '@/models/test/testRecords';
import {log} from '@/utils/log';

const urisOf = ({lottieUri, lottie1Uri, options = []}: TestQuestion) =>
  [lottieUri, lottie1Uri, ...options.map(option => option.lottieUri)].flatMap(uri => uri || []);

async function read(filesList: FilesList, uri: string) {
  try {
    return await readAnimation(localPathOf(filesList, uri) ?? '');
  } catch (error) {
    log(uri, 'load fail,error =', error);
    return undefined;
  }
}

/** The animations of these questions by address, without those that are damaged. */
export async function readAnimations(questions: readonly TestQuestion[], filesList: FilesList) {
  const uris = [...new Set(questions.flatMap(urisOf))];
  return Object.fromEntries(await Promise.all(uris.map(async uri => [uri, await read(filesList, uri)] as const)));
}
