import type {StyleProp, ViewStyle} from 'react-native';
import {LineIcon, type LucideIcon} from '@/app/components/kit/icon/LineIcon';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {autoFont} from '@/app/components/kit/theme/fonts';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';

type Props = {icon: LucideIcon; title: string; onPress: () => void; style?: StyleProp<ViewStyle>};

/** Stands at the right edge of the page and brings back what belongs to the questions: a picture, a text. */
export const EdgePill = ({icon, title, onPress, style}: Props) => (
  <TouchableOpacity hitSlop={{top: 5, bottom: 5}} style={[styles.pill, style]} onPress={onPress}>
    <LineIcon icon={icon} size={20} color={theme.sky_deep} />
    <Text style={[styles.title, autoFont(true)]}>{title}</Text>
  </TouchableOpacity>
);

const styles = createStyle({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: 6,
    height: 34,
    marginBottom: 8,
    paddingLeft: 14,
    paddingRight: 12,
    borderTopLeftRadius: 17,
    borderBottomLeftRadius: 17,
    backgroundColor: theme.fill_sky,
  },
  title: {fontSize: 14, lineHeight: 20, color: theme.text_color_medium},
});
