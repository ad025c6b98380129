import {LinearGradient} from 'expo-linear-gradient';
import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {CourseSeriesId} from '@/constants/courses';
import {DEFAULT_ROOM_TYPES, SIX_STUDENT_ROOM_TYPE} from '@/constants/roomTypes';
import {t, useText} from '@/localization/catalogue';
import {cashConsumptionModel} from '@/models/product/cashConsumptionModel';
import {CASH_CONSUMPTION_TYPE_APPOINTMENT, type CashConsumptionRecord} from '@/models/product/cashRecords';
import {formatTimeToDate} from '@/utils/dates';
import {getLessonName} from '@/utils/lessonNames';
import {sumOf} from '@/utils/money';
import {RecordList} from './RecordList';

const ROOM_TYPES = [...DEFAULT_ROOM_TYPES, SIX_STUDENT_ROOM_TYPE];

function lessonNameOf({course, lesson}: CashConsumptionRecord) {
  if (!course || !lesson) return '';
  return course.seriesId === CourseSeriesId.Evaluation ? lesson.name : getLessonName(lesson.name);
}

const timeOf = (seconds?: number) => (seconds ? formatTimeToDate(seconds) : '');

/** A class that was paid in cash. */
function AppointmentConsumeItem({record}: {record: CashConsumptionRecord}) {
  const {cash} = useText();
  const room = ROOM_TYPES.find(({id}) => id === record.roomType);
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <View>
          <Text style={styles.small}>
            {cash.originalPrice}
            {'\u00a0'}
            <Text style={styles.struck}>¥{room?.price ?? 0}</Text>
          </Text>
          <Text style={styles.paid}>
            {cash.actualPrice}{' '}
            <I18nText isBold style={styles.sum}>
              {sumOf(record.deduction)}
            </I18nText>
          </Text>
        </View>
        <View style={styles.lesson}>
          {room && (
            <View style={styles.room}>
              <Text style={styles.small}>{t(room.name)}</Text>
            </View>
          )}
          <Text style={styles.lessonName}>{lessonNameOf(record)}</Text>
          <Text style={[styles.small, styles.courseName]}>{record.course?.name}</Text>
        </View>
      </View>
      <View style={[styles.row, styles.foot]}>
        <Text style={styles.small}>
          {record.studentVipCardId ? cash.memberPrice : cash.originalPrice}￥{sumOf(record.actualPrice)}
        </Text>
        <Text style={styles.small}>{timeOf(record.scheduleBeginAt)}</Text>
      </View>
    </View>
  );
}

/** A member's card that was bought. */
function CardConsumeItem({record}: {record: CashConsumptionRecord}) {
  const {cash} = useText();
  return (
    <LinearGradient colors={['#3C6EDD', '#5B8DF6']} start={{x: 0, y: 0}} end={{x: 1, y: 0}} style={styles.vip}>
      <Text style={[styles.paid, styles.white]}>
        {cash.cardFee}
        {'\u00a0¥'}
        <Text style={[styles.sum, styles.white]}>{sumOf(record.actualPrice)}</Text>
      </Text>
      <View style={styles.lesson}>
        <Text style={[styles.lessonName, styles.white]}>
          {cash.buy}
          {record.vipCard?.name}
        </Text>
        <Text style={[styles.small, styles.white]}>{timeOf(record.createdAt)}</Text>
      </View>
    </LinearGradient>
  );
}

/** What the wallet has paid for. */
export const ConsumeRecordList = () => (
  <RecordList
    loadPage={cashConsumptionModel.manage}
    renderItem={record =>
      record.type === CASH_CONSUMPTION_TYPE_APPOINTMENT ? (
        <AppointmentConsumeItem record={record} />
      ) : (
        <CardConsumeItem record={record} />
      )
    }
  />
);

const styles = createStyle({
  card: {
    marginTop: 12,
    marginHorizontal: 16,
    paddingTop: 14,
    paddingHorizontal: 16,
    borderRadius: 14,
    backgroundColor: theme.fill_base,
    overflow: 'hidden',
  },
  row: {flexDirection: 'row', justifyContent: 'space-between', gap: 12},
  small: {fontSize: 12, lineHeight: 18, color: theme.text_color_normal},
  struck: {textDecorationLine: 'line-through'},
  paid: {fontSize: 14, lineHeight: 36, color: theme.text_color_normal},
  sum: {
    fontSize: 28,
    lineHeight: 36,
    fontWeight: 'bold',
    fontVariant: ['tabular-nums'],
    color: theme.brandPrimary,
  },
  white: {color: theme.text_color_inverse},
  lesson: {flexShrink: 1, alignItems: 'flex-end'},
  room: {paddingHorizontal: 7, borderWidth: 1, borderRadius: 4, borderColor: theme.edge},
  lessonName: {fontSize: 16, lineHeight: 24, fontWeight: 'bold', color: theme.text_color_strong, textAlign: 'right'},
  courseName: {textAlign: 'right'},
  foot: {
    alignItems: 'center',
    height: 40,
    marginTop: 12,
    borderTopWidth: 1,
    borderStyle: 'dashed',
    borderColor: theme.edge,
  },
  vip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 84,
    marginTop: 12,
    marginHorizontal: 16,
    paddingHorizontal: 16,
    borderRadius: 14,
  },
});
