import dayjs from 'dayjs';
import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {t, useText, type TextKey} from '@/localization/catalogue';
import {checkLanguage, LANGUAGE_ZH} from '@/localization/language';
import {cashRechargeModel} from '@/models/product/cashRechargeModel';
import type {CashRechargeRecord} from '@/models/product/cashRecords';
import {formatTimeToDate} from '@/utils/dates';
import {sumOf} from '@/utils/money';
import {RecordList} from './RecordList';

const PAID = 20;
const STATUS: Record<number, TextKey | undefined> = {
  10: 'cash.rechargeStatus1',
  [PAID]: 'cash.rechargeStatus2',
  30: 'cash.rechargeStatus3',
  40: 'cash.rechargeStatus4',
  70: 'cash.rechargeStatus5',
  80: 'cash.rechargeStatus6',
};

function formatTime(seconds?: number | null) {
  if (!seconds) return '';
  return checkLanguage(LANGUAGE_ZH) ? formatTimeToDate(seconds) : dayjs.unix(seconds).format('YYYY-MM-DD HH:mm');
}

function RechargeRecordItem({record}: {record: CashRechargeRecord}) {
  const {cash} = useText();
  const [cashAmount, cashReturn] = [sumOf(record.cashAmount), sumOf(record.cashReturn)];
  const status = STATUS[record.status];
  return (
    <View style={styles.item}>
      <View style={styles.row}>
        <Text style={styles.status}>{status && t(status)}</Text>
        <I18nText isBold style={[styles.sum, record.status !== PAID && styles.pale]}>
          +{sumOf(cashAmount, cashReturn)}
        </I18nText>
      </View>
      <View style={styles.row}>
        <Text style={styles.text}>{formatTime(record.paidAt)}</Text>
        <Text numberOfLines={1} style={[styles.text, styles.parts]}>
          {cashReturn > 0 ? cash.rechargeRecordTips1({cashAmount, cashReturn}) : cash.rechargeRecordTips2({cashAmount})}
        </Text>
      </View>
    </View>
  );
}

/** What has filled the wallet. */
export const RechargeRecordList = () => (
  <RecordList manage={cashRechargeModel.manage} renderItem={record => <RechargeRecordItem record={record} />} />
);

const styles = createStyle({
  item: {
    gap: 2,
    marginLeft: 16,
    paddingVertical: 12,
    paddingRight: 16,
    borderBottomWidth: 1,
    borderColor: theme.fill_press,
  },
  row: {flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 12},
  status: {flex: 1, fontSize: 16, lineHeight: 24, color: theme.text_color_strong},
  sum: {
    fontSize: 18,
    lineHeight: 24,
    fontWeight: 'bold',
    fontVariant: ['tabular-nums'],
    color: theme.text_color_strong,
  },
  pale: {color: theme.text_color_weak},
  text: {fontSize: 12, lineHeight: 18, color: theme.text_color_normal},
  parts: {flexShrink: 1},
});
