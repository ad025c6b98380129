import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {theme} from '@/app/components/kit/theme/theme';
import sky from '@/art/lesson-pages/result-sky.svg';
import {useText} from '@/localization/catalogue';
import {ResultHead} from '../../components/test-result-card/ResultHead';

export const ClassGradeTitleSection = ({title}: {title?: string}) => (
  <ResultHead picture={sky} verdict={useText().testResult.gradeTestResult}>
    <I18nText isBold numberOfLines={2} style={styles.title}>
      {title}
    </I18nText>
  </ResultHead>
);

const styles = createStyle({
  title: {
    minHeight: 48,
    fontSize: 30,
    lineHeight: 48,
    letterSpacing: -0.75,
    color: theme.text_color_inverse,
    textAlign: 'center',
  },
});
