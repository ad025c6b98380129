import dayjs from 'dayjs';
import {useMemo, useState} from 'react';
import {ActivityIndicator, ScrollView, View} from 'react-native';
import {useText} from '@/localization/catalogue';
import {useModel} from '@/models/core/Model';
import {schedulesPlansModel} from '@/models/schedule/schedulesPlansModel';
import {userModel} from '@/models/user/userModel';
import {useFetch} from '../../kit/hooks/useFetch';
import {RadioMark} from '../../kit/radio-mark/RadioMark';
import {createStyle} from '../../kit/style/createStyle';
import {Text} from '../../kit/text/Text';
import {theme} from '../../kit/theme/theme';
import {TouchableOpacity} from '../../kit/touchable-opacity/TouchableOpacity';
import {spokenDay} from '../../schedule-action-sheet/classDate';
import {DateTableDayCell} from './DateTableDayCell';
import {DateTableSlotCell} from './DateTableSlotCell';
import {dayOf, hasAll, makeDays, slotsByDay, toggleAll} from './days';

const SLOT_DELAY_MS = 50;
const toDate = (day: number) => dayjs.unix(day).format('YYYY-MM-DD');

type Props = {
  /** Days shown, from the Monday of this week on. */
  total?: number;
  /** The chosen slots, in unix seconds. */
  dateRanges?: number[];
  onDateChange?: (slots: number[]) => void;
  title?: string;
  /** The id of a lesson length. */
  duration?: number;
  roomTypeId?: number;
  businessEntityId?: number;
};

/** Two weeks of days, and below them the times at which a class can begin on the open day. */
export function DateTable({
  total = 14,
  dateRanges = [],
  onDateChange,
  title,
  duration,
  roomTypeId,
  businessEntityId,
}: Props) {
  const text = useText();
  const plans = useModel(schedulesPlansModel);
  const locationId = useModel(userModel, user => user.locationId);
  const {days, today} = useMemo(() => ({days: makeDays(total), today: dayjs().startOf('day').unix()}), [total]);
  const slotsOf = useMemo(() => slotsByDay(plans), [plans]);
  const [openDay, setOpenDay] = useState(() =>
    dateRanges.length > 0 ? dayOf(dateRanges[0]) : dayjs().startOf('day').add(1, 'day').unix(),
  );

  const {ready, loading, netError, onRetryFetch} = useFetch(
    () =>
      schedulesPlansModel.getPlans(
        toDate(today),
        toDate(days.at(-1) ?? today),
        businessEntityId,
        roomTypeId,
        duration,
        locationId,
      ),
    [days, today, businessEntityId, roomTypeId, duration, locationId],
  );

  const isFailed = netError && !loading;
  const slots = slotsOf.get(openDay) ?? [];
  const chosenDays = new Set(dateRanges.map(dayOf));
  const toggle = (slot: number) =>
    onDateChange?.(dateRanges.includes(slot) ? dateRanges.filter(chosen => chosen !== slot) : [...dateRanges, slot]);

  return (
    <View>
      {title ? (
        <View style={styles.header}>
          <Text style={styles.title}>{title}</Text>
        </View>
      ) : null}
      <View style={styles.days}>
        {text.appointment.weekdays.split('_').map(name => (
          <DateTableDayCell key={name} text={name} isWeek disabled />
        ))}
        {days.map(day => {
          const date = dayjs.unix(day);
          const name = day === today ? '今' : '';
          return (
            <DateTableDayCell
              key={day}
              text={name || String(date.date())}
              label={`${name} ${spokenDay(date)}`.trim()}
              value={day}
              disabled={day < today}
              active={day === openDay}
              isToday={day === today}
              enable={chosenDays.has(day)}
              onPress={setOpenDay}
            />
          );
        })}
      </View>
      <ScrollView style={styles.slots} contentContainerStyle={styles.slotList}>
        {slots.map((slot, index) => (
          <DateTableSlotCell
            key={slot}
            value={slot}
            index={index}
            selected={dateRanges.includes(slot)}
            delayTime={index * SLOT_DELAY_MS}
            onSelect={toggle}
          />
        ))}
        {slots.length === 0 && (
          <View style={styles.empty}>
            {ready && <Text style={styles.emptyText}>{text.appointment.emptyTitle}</Text>}
            {!ready && !isFailed && <ActivityIndicator color={theme.brandPrimary} />}
            {isFailed && (
              <TouchableOpacity style={styles.failure} onPress={onRetryFetch}>
                <Text style={styles.emptyText}>{text.common.netError}</Text>
              </TouchableOpacity>
            )}
          </View>
        )}
      </ScrollView>
      {slots.length > 0 && (
        <TouchableOpacity
          role="checkbox"
          aria-checked={hasAll(dateRanges, slots)}
          style={styles.all}
          onPress={() => onDateChange?.(toggleAll(dateRanges, slots))}>
          <RadioMark size={12} isChosen={hasAll(dateRanges, slots)} />
          <Text style={styles.allText}>{text.appointment.selectAll}</Text>
        </TouchableOpacity>
      )}
    </View>
  );
}

const styles = createStyle({
  header: {ext: ['center'], height: 50},
  title: {fontSize: 18, lineHeight: 25, fontWeight: 'bold', color: theme.text_color_strong},
  days: {flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 8, paddingTop: 8},
  slots: {maxHeight: 270, marginTop: 8},
  slotList: {flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 16},
  empty: {ext: ['center'], width: '100%', height: 108},
  failure: {ext: ['center'], width: '100%', height: '100%'},
  emptyText: {maxWidth: '70%', fontSize: 18, lineHeight: 26, color: theme.text_color_weak, textAlign: 'center'},
  all: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: 4,
    height: 36,
    paddingHorizontal: 16,
  },
  allText: {fontSize: 12, lineHeight: 18, color: theme.text_color_normal},
});
