import {View} from 'react-native';
import {LineIcon, type LucideIcon} from '@/app/components/kit/icon/LineIcon';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';

/** Shows by an icon what a press on the empty box does. */
export const PickIcon = ({icon}: {icon: LucideIcon}) => (
  <View style={styles.disc}>
    <LineIcon icon={icon} size={30} color={theme.text_color_inverse} />
  </View>
);

const styles = createStyle({
  disc: {ext: ['center'], width: 60, height: 60, borderRadius: 30, backgroundColor: theme.brandPrimary},
});
