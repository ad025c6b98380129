import type {Answer} from '@/app/components/answers/answer-files/answerFile';
import {RESOURCE_URL} from '@/constants/config';
import {uploadFileModel} from '@/models/upload/uploadFileModel';

const UPLOAD_MS = 120_000;

/** Puts a photo or a voice on the resource host, unless it is there, and answers its path. Rejects when it is refused. */
export async function storeFile(file: Answer) {
  if (typeof file === 'string') return file.replace(RESOURCE_URL, '');
  const {response: signature} = await uploadFileModel.getAliYunSignature(
    file.voice ? 'voices' : 'images',
    file.filename,
  );
  await uploadFileModel.uploadFileToAliYun(file, signature, {timeout: UPLOAD_MS});
  return `/${signature.key}`;
}
