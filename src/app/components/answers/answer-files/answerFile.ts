import {files} from '@/platform/files';
import {toUpload, type SoundFile} from '@/utils/recorder';
import {getUrlLastPathNameSegment} from '@/utils/urls';
import type {PickedImage} from '../imagePicker';

/** What the child has recorded or chosen and not handed in yet. */
export type AnswerFile = {
  uri: string;
  type: string;
  filename: string;
  /** In bytes, where the picker tells it. */
  fileSize?: number;
  /** The recording that it is. */
  voice?: SoundFile;
  /** A smaller copy of the video, which goes when it isn't needed any more. */
  copy?: string;
};

/** What the child has handed in, by its address, or is going to hand in. Empty without either. */
export type Answer = string | AnswerFile;

export const fileOfVoice = (voice: SoundFile): AnswerFile => ({...toUpload(voice), voice});

export const fileOfPicked = ({uri, fileName, fileSize}: PickedImage, type: string): AnswerFile => ({
  uri,
  type,
  filename: fileName ?? getUrlLastPathNameSegment(uri),
  fileSize,
});

/** 0 for a file that can't be read. In a browser only the picker knows the size of what it picked. */
export const bytesOf = async ({fileSize, uri, voice}: AnswerFile) =>
  fileSize ?? (await files.size(voice?.file ?? uri).catch(() => 0));

export const addressOf = (answer: Answer) => (typeof answer === 'string' ? answer : answer.uri);
