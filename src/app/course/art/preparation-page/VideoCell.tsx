import {DefaultImage} from '@/app/components/kit/default-image/DefaultImage';
import {PlayMark} from '@/app/components/kit/play-mark/PlayMark';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {coverOf} from '@/app/components/kit/video-controller/videoAddress';
import {VideoPlayer} from '@/app/components/kit/video-player/VideoPlayer';
import {getStaticUrl} from '@/utils/urls';
import type {LessonFile} from '../lessonFiles';

/** The film of a word. */
export const VideoCell = ({film: {uri, name}}: {film: LessonFile}) => (
  <TouchableOpacity accessibilityLabel={name} style={styles.tile} onPress={() => VideoPlayer.show(getStaticUrl(uri))}>
    <DefaultImage url={coverOf(uri)} style={styles.still} />
    <PlayMark size={44} />
  </TouchableOpacity>
);

const styles = createStyle({
  tile: {width: 160, height: 160, borderRadius: 8, overflow: 'hidden'},
  still: {width: '100%', height: '100%'},
});
