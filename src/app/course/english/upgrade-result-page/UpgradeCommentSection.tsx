import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import cheer from '@/art/mascot/cheer.svg';
import joy from '@/art/mascot/joy.svg';
import {useText} from '@/localization/catalogue';
import {Picture} from '@/platform/Picture';
import {TestResultCard} from '../../components/test-result-card/TestResultCard';

export function UpgradeCommentSection({passed}: {passed: boolean}) {
  const {evaluation, evaluationGood, noUpgrade, evaluationBad} = useText().testResult;
  return (
    <TestResultCard title={evaluation}>
      <Picture source={passed ? joy : cheer} style={styles.picture} />
      <Text style={[styles.verdict, passed && styles.short]}>{passed ? evaluationGood : noUpgrade}</Text>
      {!passed && <Text style={styles.advice}>{evaluationBad}</Text>}
    </TestResultCard>
  );
}

const styles = createStyle({
  picture: {width: 150, height: 150},
  verdict: {
    marginTop: 4,
    fontSize: 16,
    lineHeight: 24,
    fontWeight: 'bold',
    color: theme.text_color_strong,
    textAlign: 'center',
  },
  short: {maxWidth: 200},
  advice: {marginTop: 4, fontSize: 14, lineHeight: 22, color: theme.text_color_normal, textAlign: 'center'},
});
