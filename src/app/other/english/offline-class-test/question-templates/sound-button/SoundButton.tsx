import {createStyle, hSceneScale, sceneScale} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {SoundAnimated} from '@/app/components/test-sounds/SoundAnimated';
import {useText} from '@/localization/catalogue';
import {useButtonSound, type ButtonSound} from './useButtonSound';

const SIZE = 60;
const ICON = (0.59 * SIZE * hSceneScale) / sceneScale;

/** Says what the child looks for, without showing it. */
export function SoundButton(props: ButtonSound) {
  const text = useText();
  const {isPlaying, play} = useButtonSound(props);
  return (
    <TouchableOpacity aria-label={text.message.soundType} style={styles.disc} onPress={play}>
      <SoundAnimated animating={isPlaying} size={ICON} color="#F5A31A" />
    </TouchableOpacity>
  );
}

const styles = createStyle(
  {disc: {ext: ['center'], width: SIZE, height: SIZE, borderRadius: SIZE / 2, backgroundColor: theme.fill_base}},
  hSceneScale,
);
