import Images from 'lucide-react-native/icons/images';
import {LineIcon} from '@/app/components/kit/icon/LineIcon';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';

/** In the page's bar: leads to what the classmates have handed in. */
export const WorksWallButton = ({onPress}: {onPress: () => void}) => (
  <TouchableOpacity style={styles.button} onPress={onPress}>
    <LineIcon icon={Images} size={20} color={theme.text_color_inverse} />
    <Text style={styles.text}>作品墙</Text>
  </TouchableOpacity>
);

const styles = createStyle({
  button: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 16,
  },
  text: {fontSize: 14, lineHeight: 20, color: theme.text_color_inverse},
});
