import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';

/** What a page of the placement asks, and why. */
export const PlacementHeader = ({title, subtitle}: {title: string; subtitle: string}) => (
  <View style={styles.header}>
    <Text isPageTitle role="heading" style={styles.title}>
      {title}
    </Text>
    <Text style={styles.subtitle}>{subtitle}</Text>
  </View>
);

const styles = createStyle({
  header: {alignSelf: 'stretch', alignItems: 'center', marginTop: 8, marginBottom: 32, paddingHorizontal: 16},
  title: {fontSize: 28, lineHeight: 38, fontWeight: 'bold', color: theme.text_color_strong, textAlign: 'center'},
  subtitle: {marginTop: 4, fontSize: 14, lineHeight: 20, color: theme.text_color_normal, textAlign: 'center'},
});
