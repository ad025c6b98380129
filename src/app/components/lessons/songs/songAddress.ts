import type {SongVideoRecord} from '@/models/song/songModel';
import {getStaticUrl} from '@/utils/urls';

/** Where the film of a song lies. */
export const songAddress = ({videoUrl, uri}: Pick<SongVideoRecord, 'videoUrl' | 'uri'>) =>
  videoUrl || getStaticUrl(uri);
