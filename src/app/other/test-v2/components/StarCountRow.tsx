import {View} from 'react-native';
import {Stars} from '@/app/components/kit/stars/Stars';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';

export const StarCountRow = ({title, count = 0}: {title: string; count?: number}) => (
  <View style={styles.row}>
    <Text style={styles.title}>{title}</Text>
    <Stars total={3} number={count} size={22} gap={2} />
  </View>
);

const styles = createStyle({
  row: {flexDirection: 'row', alignItems: 'center', gap: 8, height: 40},
  title: {minWidth: 60, fontSize: 14, lineHeight: 20, color: theme.text_color_medium},
});
