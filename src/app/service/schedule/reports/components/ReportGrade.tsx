import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {theme} from '@/app/components/kit/theme/theme';

/** The teacher's grade for the whole class. */
export const ReportGrade = ({grade, caption}: {grade?: string; caption: string}) =>
  grade ? (
    <View style={styles.box}>
      <I18nText isBold style={styles.grade}>
        {grade}
      </I18nText>
      <I18nText style={styles.caption}>{caption}</I18nText>
    </View>
  ) : null;

const styles = createStyle({
  box: {alignItems: 'center', marginBottom: 24},
  grade: {fontSize: 34, lineHeight: 46, color: theme.brandPrimary, textAlign: 'center'},
  caption: {fontSize: 14, lineHeight: 22, color: theme.text_color_normal, textAlign: 'center'},
});
