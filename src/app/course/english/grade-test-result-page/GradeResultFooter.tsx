import {Button} from '@/app/components/kit/button/Button';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {useText} from '@/localization/catalogue';
import {ResultLink} from '../../components/test-result-card/ResultLink';

type Props = {
  upgradeSuccess: boolean;
  hasRelearnLesson: boolean;
  onRelearnPress: () => void;
  onRetestPress: () => void;
  onReviewPress: () => void;
};

export function GradeResultFooter({
  upgradeSuccess,
  hasRelearnLesson,
  onRelearnPress,
  onRetestPress,
  onReviewPress,
}: Props) {
  const {gradeTestRelearn, review, retest} = useText().testResult;
  return (
    <>
      {!upgradeSuccess && hasRelearnLesson && (
        <Button isRound title={gradeTestRelearn} style={styles.button} onPress={onRelearnPress} />
      )}
      <ResultLink title={upgradeSuccess ? review : retest} onPress={upgradeSuccess ? onReviewPress : onRetestPress} />
    </>
  );
}

const styles = createStyle({button: {alignSelf: 'center', width: 240, marginTop: 24}});
