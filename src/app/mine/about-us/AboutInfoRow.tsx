import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {GothamFont} from '@/app/components/kit/theme/fonts';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';

type Props = {title: string; content: string; onPress?: () => void};

export const AboutInfoRow = ({title, content, onPress}: Props) => (
  <TouchableOpacity role={onPress ? 'link' : 'none'} disabled={!onPress} style={styles.row} onPress={onPress}>
    <Text style={styles.title}>{title}</Text>
    <Text numberOfLines={1} style={[styles.content, GothamFont.normal]}>
      {content}
    </Text>
  </TouchableOpacity>
);

const styles = createStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 49,
    paddingHorizontal: 16,
    backgroundColor: theme.fill_base,
  },
  title: {marginRight: 16, fontSize: 16, lineHeight: 24, color: theme.text_color_medium},
  content: {flexShrink: 1, fontSize: 14, lineHeight: 22, color: theme.text_color_weak, textAlign: 'right'},
});
