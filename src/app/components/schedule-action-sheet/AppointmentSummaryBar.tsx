import dayjs from 'dayjs';
import {View} from 'react-native';
import {useText} from '@/localization/catalogue';
import {getWeek} from '@/utils/dates';
import {Button} from '../kit/button/Button';
import {createStyle} from '../kit/style/createStyle';
import {I18nText} from '../kit/text/I18nText';
import {Text} from '../kit/text/Text';
import {theme} from '../kit/theme/theme';
import {hasEnglishDates} from './classDate';

type Props = {
  /** 1 when a booked class is moved. */
  status?: number;
  /** In unix seconds. */
  selectedTime?: number;
  /** The day has no times. */
  isEmpty?: boolean;
  onPress: () => void;
};

/** The foot of the pages on which a time is chosen. */
export function AppointmentSummaryBar({status, selectedTime, isEmpty, onPress}: Props) {
  const text = useText();
  if (isEmpty) return null;
  const {selected, confirmChange, confirmTime} = text.appointment;
  return (
    <View style={styles.bar}>
      <View style={styles.choice}>
        <Text style={styles.selected}>{selected}</Text>
        {selectedTime ? <ChosenTime time={selectedTime} /> : null}
      </View>
      <Button
        isRound
        title={status ? confirmChange : confirmTime}
        disabled={!selectedTime}
        style={styles.button}
        disabledStyle={styles.disabled}
        titleDisabledStyle={styles.disabledTitle}
        onPress={onPress}
      />
    </View>
  );
}

function ChosenTime({time}: {time: number}) {
  const {month, day} = useText().common;
  const date = dayjs.unix(time);
  if (hasEnglishDates()) return <Text style={[styles.time, styles.strong]}>{date.format('MMM Do HH:mm ddd')}</Text>;
  const strong = (part: string | number) => (
    <I18nText isBold style={styles.strong}>
      {part}
    </I18nText>
  );
  return (
    <Text style={styles.time}>
      {strong(date.month() + 1)}
      {month}
      {strong(date.date())}
      {day}
      {'\u00a0'}
      {strong(date.format('HH:mm'))}
      {'\u00a0'}
      {getWeek(date)}
    </Text>
  );
}

const styles = createStyle({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    minHeight: 68,
    paddingHorizontal: 16,
    borderTopWidth: theme.fine_line.height,
    borderColor: theme.fine_line.backgroundColor,
  },
  choice: {flexShrink: 1},
  selected: {fontSize: 12, lineHeight: 18, color: theme.text_color_normal},
  time: {fontSize: 16, lineHeight: 24, color: theme.text_color_strong},
  strong: {fontWeight: 'bold'},
  button: {minWidth: 120, height: 42},
  disabled: {backgroundColor: theme.fill_sky},
  disabledTitle: {color: theme.text_color_normal},
});
