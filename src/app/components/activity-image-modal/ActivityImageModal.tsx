import CircleX from 'lucide-react-native/icons/circle-x';
import {Pressable, StyleSheet, View} from 'react-native';
import {DefaultImage} from '../default-image/DefaultImage';
import {LineIcon} from '../icon/LineIcon';
import {signName} from '../icon/signNames';
import {createStyle} from '../style/createStyle';
import {theme} from '../theme/theme';
import {TouchableOpacity} from '../touchable-opacity/TouchableOpacity';

/** A promotion over its page. The caller takes it away. */
export const ActivityImageModal = ({
  src,
  onPress,
  onClose,
}: {
  src?: string;
  onPress?: () => void;
  onClose?: () => void;
}) => (
  <View role="dialog" aria-modal style={[StyleSheet.absoluteFill, styles.mask]}>
    <Pressable role="button" onPress={onPress}>
      <DefaultImage url={src} style={styles.picture} />
    </Pressable>
    <TouchableOpacity style={styles.close} hitSlop={6} aria-label={signName('close')} onPress={onClose}>
      <LineIcon icon={CircleX} size={32} color={theme.fill_base} />
    </TouchableOpacity>
  </View>
);

const styles = createStyle({
  mask: {ext: ['center'], zIndex: 99, backgroundColor: 'rgba(0, 0, 0, 0.65)'},
  picture: {width: 308, height: 400, borderRadius: 24},
  close: {marginTop: 24},
});
