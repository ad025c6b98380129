import type {SongVideoRecord} from '@/models/song/songModel';
import {getStaticUrl} from '@/utils/urls';

/** Where a song's film lies; empty for a song without one. */
export const songAddress = ({videoUrl, uri}: Pick<SongVideoRecord, 'videoUrl' | 'uri'>) =>
  videoUrl || getStaticUrl(uri);
