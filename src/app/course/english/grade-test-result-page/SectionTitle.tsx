import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import ornament from '@/art/lesson-pages/grade-ornament.svg';
import {Picture} from '@/platform/Picture';

export const SectionTitle = ({title}: {title: string}) => (
  <View style={styles.row}>
    <Picture source={ornament} style={styles.ornament} />
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    <Picture source={ornament} style={[styles.ornament, styles.mirrored]} />
  </View>
);

const styles = createStyle({
  row: {ext: ['center'], flexDirection: 'row', gap: 12, marginTop: 20},
  ornament: {width: 60, height: 16},
  mirrored: {transform: [{scaleX: -1}]},
  title: {
    flexShrink: 1,
    fontSize: 18,
    lineHeight: 25,
    fontWeight: 'bold',
    color: theme.text_color_strong,
    textAlign: 'center',
  },
});
