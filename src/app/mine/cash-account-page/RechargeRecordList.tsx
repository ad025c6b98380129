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

enum RechargeStatus {
  Unpaid = 10,
  Paid = 20,
  Closed = 30,
  GroupPurchase = 40,
  RefundProcessing = 70,
  Refunded = 80,
}

const STATUS_TEXTS: Record<number, TextKey | undefined> = {
  [RechargeStatus.Unpaid]: 'cash.rechargeStatus1',
  [RechargeStatus.Paid]: 'cash.rechargeStatus2',
  [RechargeStatus.Closed]: 'cash.rechargeStatus3',
  [RechargeStatus.GroupPurchase]: 'cash.rechargeStatus4',
  [RechargeStatus.RefundProcessing]: 'cash.rechargeStatus5',
  [RechargeStatus.Refunded]: 'cash.rechargeStatus6',
};

function formatTime(seconds?: number | null) {
  if (!seconds) return '';
  return checkLanguage(LANGUAGE_ZH) ? formatTimeToDate(seconds) : dayjs.unix(seconds).format('YYYY-MM-DD HH:mm');
}

function RechargeRecordItem({record}: {record: CashRechargeRecord}) {
  const {cash} = useText();
  const [cashAmount, cashReturn] = [sumOf(record.cashAmount), sumOf(record.cashReturn)];
  const status = STATUS_TEXTS[record.status];
  return (
    <View style={styles.item}>
      <View style={styles.row}>
        <Text style={styles.status}>{status && t(status)}</Text>
        <I18nText isBold style={[styles.sum, record.status !== RechargeStatus.Paid && styles.pale]}>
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
  <RecordList loadPage={cashRechargeModel.manage} renderItem={record => <RechargeRecordItem record={record} />} />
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
