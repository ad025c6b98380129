import {View} from 'react-native';
import {useLongWait} from '@/app/components/kit/hooks/useLongWait';
import {useSingleRun} from '@/app/components/kit/hooks/useSingleRun';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import type {Routes} from '@/app/navigation/routeTable';
import {usePageNavigation} from '@/app/navigation/usePageNavigation';
import trumpet from '@/art/placement-tasks-videos/trumpet.svg';
import {useText} from '@/localization/catalogue';
import {Picture} from '@/platform/Picture';
import {useShowStepFailure} from '../components/useShowStepFailure';
import {SurveyPage} from '../survey/SurveyPage';
import {loadStep} from './testSteps';

/** Says what the placement test asks of a family, and fetches its first questions. */
export function TestGuidePage(goal: Routes['TestGuidePage']) {
  const {placement} = useText();
  const {replace} = usePageNavigation();
  const showStepFailure = useShowStepFailure();
  const {run: start, isRunning} = useSingleRun(async () => {
    const step = await loadStep(0, 0);
    if (step && 'set' in step)
      await replace('PlacementTestPage', {...goal, gradeTestData: step.set, showWarmUpPage: true});
    else await showStepFailure();
  });
  return (
    <SurveyPage
      title={placement.guideTitle}
      subtitle={placement.guideDesc}
      isSending={useLongWait(isRunning)}
      loadingType="system"
      next={placement.guideStart}
      onNext={start}>
      <View style={styles.box}>
        <Picture source={trumpet} style={styles.trumpet} />
        <Text style={styles.tip}>{placement.guideTips}</Text>
      </View>
      {[placement.guideRegularText1, placement.guideRegularText2].map(rule => (
        <View key={rule} style={styles.rule}>
          <View style={styles.dot} />
          <Text style={styles.ruleText}>{rule}</Text>
        </View>
      ))}
    </SurveyPage>
  );
}

const styles = createStyle({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    alignSelf: 'stretch',
    marginTop: 8,
    marginHorizontal: 30,
    marginBottom: 24,
    paddingVertical: 20,
    paddingHorizontal: 16,
    borderRadius: 14,
    backgroundColor: theme.fill_page,
  },
  trumpet: {width: 48, height: 48},
  tip: {flex: 1, fontSize: 16, lineHeight: 24, fontWeight: 'bold', color: theme.text_color_strong},
  rule: {flexDirection: 'row', alignSelf: 'stretch', gap: 12, marginHorizontal: 30, marginBottom: 12},
  dot: {width: 8, height: 8, marginTop: 7, borderRadius: 4, backgroundColor: theme.brandPrimary},
  ruleText: {flex: 1, fontSize: 14, lineHeight: 22, color: theme.text_color_medium},
});
