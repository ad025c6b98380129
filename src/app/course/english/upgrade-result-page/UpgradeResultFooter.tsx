import {Button} from '@/app/components/kit/button/Button';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {useText} from '@/localization/catalogue';
import {ResultLink} from '../../components/test-result-card/ResultLink';

type Props = {
  passed: boolean;
  /** The child comes from the test. */
  justFinished: boolean;
  /** The child was learning the course until now. */
  isActiveCourse: boolean;
  hasRelearnLesson: boolean;
  onRelearnPress: () => void;
  onNextLevelPress: () => void;
  onRetestPress: () => void;
  onReviewPress: () => void;
};

export function UpgradeResultFooter({
  passed,
  justFinished,
  isActiveCourse,
  hasRelearnLesson,
  onRelearnPress,
  onNextLevelPress,
  onRetestPress,
  onReviewPress,
}: Props) {
  const {gradeTestRelearn, startNextLevel, review, retest} = useText().testResult;
  return (
    <>
      {!passed && hasRelearnLesson && (
        <Button kind="now" isRound title={gradeTestRelearn} style={styles.button} onPress={onRelearnPress} />
      )}
      {passed && justFinished && isActiveCourse && (
        <Button kind="now" isRound title={startNextLevel} style={styles.button} onPress={onNextLevelPress} />
      )}
      <ResultLink isInverse title={passed ? review : retest} onPress={passed ? onReviewPress : onRetestPress} />
    </>
  );
}

const styles = createStyle({button: {alignSelf: 'center', width: 295, marginTop: 24}});
