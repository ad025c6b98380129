import CircleX from 'lucide-react-native/icons/circle-x';
import {Pressable, useWindowDimensions} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {DefaultImage} from '../default-image/DefaultImage';
import {LineIcon} from '../icon/LineIcon';
import {signName} from '../icon/signNames';
import {OverlayFrame} from '../overlay/OverlayFrame';
import {createStyle, toSceneScale} from '../style/createStyle';
import {theme} from '../theme/theme';
import {TouchableOpacity} from '../touchable-opacity/TouchableOpacity';

const PICTURE = {width: toSceneScale(308), height: toSceneScale(400)};
/** The closing sign below the picture, and what stays free around both. */
const BESIDE = toSceneScale(24 + 32 + 2 * 8);

/** A promotion over its page. The caller takes it away. */
export function ActivityImageModal({
  src,
  onPress,
  onClose,
}: {
  src?: string;
  onPress?: () => void;
  onClose?: () => void;
}) {
  const {height} = useWindowDimensions();
  const {top, bottom} = useSafeAreaInsets();
  const fit = Math.min(1, (height - top - bottom - BESIDE) / PICTURE.height);
  return (
    <OverlayFrame style={styles.mask}>
      <Pressable role="button" onPress={onPress}>
        <DefaultImage url={src} style={[styles.picture, {width: PICTURE.width * fit, height: PICTURE.height * fit}]} />
      </Pressable>
      <TouchableOpacity style={styles.close} hitSlop={6} aria-label={signName('close')} onPress={onClose}>
        <LineIcon icon={CircleX} size={32} color={theme.fill_base} />
      </TouchableOpacity>
    </OverlayFrame>
  );
}

const styles = createStyle({
  mask: {ext: ['center'], zIndex: 99, backgroundColor: 'rgba(0, 0, 0, 0.65)'},
  picture: {borderRadius: 24},
  close: {marginTop: 24},
});
