import CircleAlert from 'lucide-react-native/icons/circle-alert';
import {useEffect, useRef, useState} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {URI_AUDIO_STORAGE} from '@/constants/storageKeys';
import {useText} from '@/localization/catalogue';
import {soundPlayer} from '@/utils/audioPlayer';
import {fetchLocalFile} from '@/utils/fileCache';
import {useScreenBlur} from '../hooks/useScreenFocus';
import {LineIcon} from '../icon/LineIcon';
import {createStyle} from '../style/createStyle';
import {Text} from '../text/Text';
import {GothamFont} from '../theme/fonts';
import {theme} from '../theme/theme';
import {TouchableOpacity} from '../touchable-opacity/TouchableOpacity';
import {SoundWave} from './SoundWave';
import {useVoice} from './useVoice';

const FRAME_MS = 600;
const REACH = {top: 2, bottom: 2};

/** Voices are kept: parents hear them again, and let the child listen. */
const findFile = (uri: string) => fetchLocalFile(uri, URI_AUDIO_STORAGE, URI_AUDIO_STORAGE);

type Props = {
  /** An address, or a path on the resource host. */
  url: string;
  /** White on the app's blue. */
  isFilled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** What somebody said, to be played from its beginning. */
export function VoicePill({url, isFilled = false, style}: Props) {
  const {soundType} = useText().message;
  const {voice, hasFailed, retry} = useVoice(url, findFile);
  const [isPlaying, setPlaying] = useState(false);
  // Also while it loads or rests, as long as no other sound has taken its place.
  const hasPlayer = useRef(false);
  const stop = () => {
    if (hasPlayer.current) soundPlayer.destroy();
  };
  useScreenBlur(stop);
  useEffect(() => stop, []);

  const press = () => {
    if (!voice) return retry();
    if (isPlaying) {
      soundPlayer.pause();
      return setPlaying(false);
    }
    soundPlayer.play(
      voice.path,
      () => setPlaying(true),
      () => {
        hasPlayer.current = false;
        setPlaying(false);
      },
    );
    hasPlayer.current = true;
  };
  const seconds = voice?.seconds ?? 0;
  const color = isFilled ? theme.text_color_inverse : theme.brandPrimary;
  return (
    <TouchableOpacity
      aria-label={`${soundType} ${seconds}''`}
      aria-busy={!voice && !hasFailed}
      aria-pressed={isPlaying}
      disabled={!voice && !hasFailed}
      hitSlop={REACH}
      style={[styles.pill, isFilled && styles.filled, style]}
      onPress={press}>
      {hasFailed ? (
        <LineIcon icon={CircleAlert} size={16} color={color} />
      ) : (
        <SoundWave isPlaying={isPlaying} frameMs={FRAME_MS} size={16} color={color} />
      )}
      <Text style={[styles.seconds, {color}]}>{`${seconds}''`}</Text>
    </TouchableOpacity>
  );
}

const styles = createStyle({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    width: '100%',
    maxWidth: 204,
    height: 40,
    paddingHorizontal: 16,
    borderRadius: 20,
    backgroundColor: theme.fill_sky,
  },
  filled: {backgroundColor: theme.brandPrimary},
  seconds: {...GothamFont.bold, fontSize: 14},
});
