import dayjs from 'dayjs';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {useText} from '@/localization/catalogue';

type Props = {
  /** Written as "YYYY-MM-DD". */
  date: string;
  style?: StyleProp<ViewStyle>;
};

/** Says how far back the classes go. */
export function HistoryTips({date, style}: Props) {
  const {historyTips} = useText().schedule;
  const start = dayjs(date);
  return (
    <View style={[styles.note, style]}>
      <View style={styles.line} />
      <Text style={styles.text}>
        {historyTips({year: start.format('YYYY'), month: start.format('MM'), day: start.format('DD')})}
      </Text>
      <View style={styles.line} />
    </View>
  );
}

const styles = createStyle({
  note: {flexDirection: 'row', alignItems: 'center', gap: 8},
  line: {flex: 1, height: 1, backgroundColor: theme.border_color},
  text: {flexShrink: 1, fontSize: 12, lineHeight: 18, color: theme.text_color_normal, textAlign: 'center'},
});
