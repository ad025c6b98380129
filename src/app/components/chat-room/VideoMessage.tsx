import {useText} from '@/localization/catalogue';
import {Picture} from '@/platform/Picture';
import type {ChatMessageRecord} from '@/models/message/messageRecords';
import {PlayMark} from '../kit/play-mark/PlayMark';
import {createStyle} from '../kit/style/createStyle';
import {TouchableOpacity} from '../kit/touchable-opacity/TouchableOpacity';
import {VideoPlayer} from '../kit/video-player/VideoPlayer';
import {fileOfMessage} from './chatRows';

/** The storage's own picture of the video at its seventh second. */
const SNAPSHOT = '?x-oss-process=video/snapshot,t_7000,f_jpg,w_340,h_320,m_fast';

export function VideoMessage({message}: {message: ChatMessageRecord}) {
  const text = useText();
  const uri = fileOfMessage(message);
  return (
    <TouchableOpacity aria-label={text.message.videoType} style={styles.tile} onPress={() => VideoPlayer.show(uri)}>
      {typeof message.body === 'string' && (
        <Picture source={{uri: uri + SNAPSHOT}} fit="cover" style={styles.picture} />
      )}
      <PlayMark size={48} darkness={0.4} />
    </TouchableOpacity>
  );
}

const styles = createStyle({
  tile: {width: 170, height: 160, borderRadius: 16, overflow: 'hidden', backgroundColor: '#EBFAFF'},
  picture: {width: '100%', height: '100%'},
});
