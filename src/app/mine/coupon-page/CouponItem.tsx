import {memo} from 'react';
import {View} from 'react-native';
import {Stamp} from '@/app/components/kit/stamp/Stamp';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {t, useText} from '@/localization/catalogue';
import type {CouponRecord} from '@/models/product/productCouponModel';
import {deviceMs} from '@/utils/clock';
import {getRoomTypeName} from '@/utils/roomTypes';
import {readCoupon} from './coupons';

/** A coupon: what it takes off, for which class, and until when. */
export const CouponItem = memo(function CouponItem({data}: {data: CouponRecord}) {
  const {coupon} = useText();
  const {isActive, validity, remaining, stamp} = readCoupon(data, deviceMs() / 1000);
  const pale = !isActive && styles.pale;
  return (
    <View style={[styles.card, !isActive && styles.ended]}>
      <View style={styles.discount}>
        <I18nText isBold style={[styles.currency, pale]}>
          {data.currencyCode === 'CNY' ? '¥' : '$'}
        </I18nText>
        <I18nText isBold style={[styles.amount, pale]}>
          {data.discount}
        </I18nText>
      </View>
      <View style={[styles.about, !isActive && styles.aboutEnded]}>
        <Text numberOfLines={1} style={[styles.name, Boolean(data.num) && styles.besideCount, pale]}>
          {data.name}({t(getRoomTypeName(data.product?.roomTypeId))})
        </Text>
        <Text style={[styles.validity, pale]}>
          {validity} <Text style={styles.remaining}>{remaining}</Text>
        </Text>
      </View>
      {data.num ? (
        <View style={[styles.corner, !isActive && styles.cornerEnded]}>
          <Text style={styles.count}>
            {data.num}
            {coupon.sheet}
          </Text>
        </View>
      ) : null}
      {stamp !== undefined && <Stamp title={stamp} style={styles.stamp} />}
    </View>
  );
});

const styles = createStyle({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 91,
    marginTop: 12,
    marginHorizontal: 16,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: theme.sky_light,
    backgroundColor: theme.fill_base,
    overflow: 'hidden',
  },
  ended: {borderColor: theme.border_color},
  discount: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'center',
    width: 96,
    paddingVertical: 8,
    borderRightWidth: 1,
    borderStyle: 'dashed',
    borderColor: theme.edge,
  },
  currency: {fontSize: 16, lineHeight: 36, fontWeight: 'bold', color: theme.brandOrange},
  amount: {
    marginLeft: 2,
    fontSize: 28,
    lineHeight: 36,
    fontWeight: 'bold',
    fontVariant: ['tabular-nums'],
    color: theme.brandOrange,
  },
  about: {flex: 1, minWidth: 0, gap: 4, paddingHorizontal: 12},
  aboutEnded: {marginBottom: 14},
  name: {fontSize: 16, lineHeight: 24, fontWeight: 'bold', color: theme.text_color_strong},
  besideCount: {paddingRight: 20},
  validity: {fontSize: 12, lineHeight: 18, color: theme.text_color_normal},
  remaining: {fontWeight: 'bold', color: theme.orange_deep},
  pale: {color: theme.text_color_weak},
  // A square on its corner, of which the card shows one half.
  corner: {
    position: 'absolute',
    top: -31,
    right: -31,
    alignItems: 'center',
    justifyContent: 'flex-end',
    width: 62,
    height: 62,
    paddingBottom: 4,
    backgroundColor: theme.brandPrimary,
    transform: [{rotate: '45deg'}],
  },
  cornerEnded: {backgroundColor: theme.edge},
  count: {fontSize: 12, lineHeight: 14, fontWeight: 'bold', color: theme.text_color_inverse},
  stamp: {right: 12, bottom: 2, width: 52, height: 52},
});
