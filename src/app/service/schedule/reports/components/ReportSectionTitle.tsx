import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {theme} from '@/app/components/kit/theme/theme';

/** Begins a section within a card of a report. */
export const ReportSectionTitle = ({title}: {title: string}) => (
  <View style={styles.box}>
    <View style={styles.highlight} />
    <I18nText role="heading" isBold style={styles.title}>
      {title}
    </I18nText>
  </View>
);

const styles = createStyle({
  box: {alignSelf: 'center', marginTop: 56, marginBottom: 20, paddingHorizontal: 8},
  highlight: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: 10,
    borderRadius: 5,
    backgroundColor: '#D6F5FF',
  },
  title: {fontSize: 18, lineHeight: 25, color: theme.text_color_strong, textAlign: 'center'},
});
