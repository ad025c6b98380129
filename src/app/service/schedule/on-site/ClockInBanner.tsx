import {StyleSheet, View} from 'react-native';
import {RowButton} from '@/app/components/kit/row-button/RowButton';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import background from '@/art/schedule-reports/clock-in.svg';
import giftEgg from '@/art/schedule-reports/gift-egg.svg';
import {Picture} from '@/platform/Picture';

/** Leads to the homework of a school class. */
export const ClockInBanner = ({onPress}: {onPress: () => void}) => (
  <View style={styles.banner}>
    <Picture source={background} style={[StyleSheet.absoluteFill, styles.background]} />
    <Picture source={giftEgg} style={styles.egg} />
    <Text style={styles.title}>“朵”打卡</Text>
    <RowButton kind="sky" title="去完成" onPress={onPress} />
  </View>
);

const styles = createStyle({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    width: 343,
    height: 84,
    marginTop: 16,
    paddingLeft: 25,
    paddingRight: 16,
  },
  background: {width: '100%', height: '100%'},
  egg: {width: 42, height: 42},
  title: {flex: 1, marginLeft: 29, fontSize: 18, lineHeight: 26, fontWeight: 'bold', color: theme.text_color_strong},
});
