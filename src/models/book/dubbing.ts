import {settingsOf} from '@/platform/settings';
import file from '../../../settings/pictureBooks.json';
import type {Dubbing} from './bookRecords';

const {pictureBooks} = settingsOf(file);

function decoded(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    // An older app has stored it as it is.
    return text;
  }
}

/** The recordings of a dubbing by page number. A page that the child left out has an empty place. */
export function formatRecordUrls(dubbing: Dubbing = []): readonly (string | null | undefined)[] {
  if (typeof dubbing !== 'string') return dubbing;
  return dubbing ? decoded(dubbing.replace(pictureBooks.formerRecordingRoot, '')).split(',') : [];
}

/** What there is to hear of a dubbing. */
export const recordingsOf = (dubbing?: Dubbing) => formatRecordUrls(dubbing).flatMap(uri => uri || []);
