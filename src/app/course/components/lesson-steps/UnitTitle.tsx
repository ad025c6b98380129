import type {ReactNode} from 'react';
import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {theme} from '@/app/components/kit/theme/theme';

/** The name of a unit over its cards. `children` end the line. */
export const UnitTitle = ({name, color, children}: {name: string; color: string; children?: ReactNode}) => (
  <View style={styles.row}>
    <View style={[styles.bar, {backgroundColor: color}]} />
    <I18nText isBold role="heading" numberOfLines={1} style={styles.name}>
      {name}
    </I18nText>
    {children}
  </View>
);

const styles = createStyle({
  row: {flexDirection: 'row', alignItems: 'center', gap: 8, height: 40, marginBottom: 8, paddingHorizontal: 16},
  bar: {width: 4, height: 16, borderRadius: 2},
  name: {flex: 1, fontSize: 18, lineHeight: 25, color: theme.text_color_strong},
});
