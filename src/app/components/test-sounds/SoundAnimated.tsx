import Volume from 'lucide-react-native/icons/volume';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {LineIcon, type LucideIcon} from '../kit/icon/LineIcon';
import {createStyle} from '../kit/style/createStyle';
import {theme} from '../kit/theme/theme';
import {SoundWave} from '../kit/voice-pill/SoundWave';

const FRAME_MS = 600;

type Props = {
  animating: boolean;
  /** Three signs in place of the speaker; the last one is shown at rest. */
  iconList?: readonly LucideIcon[];
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
};

/** The speaker of the exercises, bold enough for children. */
export const SoundAnimated = ({animating, iconList, size = 24, color = theme.ink, style}: Props) => (
  <View style={style}>
    {!iconList && <LineIcon isFilled icon={Volume} size={size} color={color} style={styles.body} />}
    <SoundWave isPlaying={animating} frameMs={FRAME_MS} frames={iconList} size={size} color={color} />
  </View>
);

const styles = createStyle({body: {position: 'absolute'}});
