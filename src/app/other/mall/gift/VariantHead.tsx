import type {ReactNode} from 'react';
import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import type {GiftOption, GiftRecord} from '@/models/mall/mallRecords';
import {SmallGiftPicture} from '../SmallGiftPicture';
import {skuOf} from './variants';

type Props = {gift: GiftRecord; chosen?: GiftOption; children?: ReactNode};

/** What still has to be chosen of a gift. */
export const askForVariant = ({attributes: [attribute]}: GiftRecord) => `请选择${attribute?.name ?? ''}`;

/** The chosen variant, at the top of a sheet. */
export const VariantHead = ({gift, chosen, children}: Props) => (
  <View style={styles.head}>
    <SmallGiftPicture url={(chosen && skuOf(gift, chosen)?.logoUri) || gift.logoUri} isRound />
    <View style={styles.about}>
      {children}
      {gift.attributes.length > 0 && <Text style={styles.text}>{chosen?.option ?? askForVariant(gift)}</Text>}
    </View>
  </View>
);

const styles = createStyle({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 104,
    marginHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: theme.fill_press,
  },
  about: {flex: 1, alignItems: 'flex-start'},
  text: {fontSize: 14, lineHeight: 22, color: theme.text_color_medium},
});
