import type {ReactNode} from 'react';
import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {SwitchSelf} from '@/app/components/kit/switch-self/SwitchSelf';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';

type Props = {title: string; isOn: boolean; onTurn: (isOn: boolean) => void; children: ReactNode};

/** One kind of reminder: its switch, and what there is to choose while it is on. */
export const ReminderSection = ({title, isOn, onTurn, children}: Props) => (
  <View style={styles.section}>
    <View style={styles.header}>
      <View style={[styles.row, isOn && styles.line]}>
        <Text style={styles.title}>{title}</Text>
        <SwitchSelf label={title} value={isOn} onValueChange={onTurn} />
      </View>
    </View>
    {isOn && children}
  </View>
);

const styles = createStyle({
  section: {marginTop: 8},
  header: {paddingLeft: 16, backgroundColor: theme.fill_base},
  row: {flexDirection: 'row', alignItems: 'center', minHeight: 54, paddingRight: 16},
  line: {borderBottomWidth: theme.fine_line.height, borderColor: theme.fine_line.backgroundColor},
  title: {flex: 1, marginRight: 16, fontSize: 16, lineHeight: 24, color: theme.text_color_strong},
});
