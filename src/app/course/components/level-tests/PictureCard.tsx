import {View, type ImageSourcePropType, type StyleProp, type ViewStyle} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {Picture} from '@/platform/Picture';

type Props = {picture: ImageSourcePropType; title: string; onPress: () => void; style?: StyleProp<ViewStyle>};

/** A picture over its title, 182 high. */
export const PictureCard = ({picture, title, onPress, style}: Props) => (
  <TouchableOpacity style={[styles.card, style]} onPress={onPress}>
    <Picture source={picture} fit="cover" style={styles.picture} />
    <View style={styles.foot}>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
    </View>
  </TouchableOpacity>
);

const styles = createStyle({
  card: {height: 182, borderRadius: 12, overflow: 'hidden'},
  picture: {width: '100%', height: 136},
  foot: {
    ext: ['center'],
    height: 46,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderTopWidth: 0,
    borderColor: theme.border_color,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
  },
  title: {fontSize: 16, lineHeight: 24, fontWeight: 'bold', color: theme.text_color_strong},
});
