import {useSingleRun} from '@/app/components/kit/hooks/useSingleRun';
import {useIsInFront} from '@/app/components/kit/hooks/useScreenFocus';
import {Toast} from '@/app/components/kit/toast/Toast';
import {usePageNavigation} from '@/app/navigation/usePageNavigation';
import {APP_IDS} from '@/constants/subjects';
import {chain} from '@/localization/catalogue';
import {RequestFailure} from '@/models/core/request';
import {succeeded} from '@/models/core/succeeded';
import {placementResultModel} from '@/models/placement/placementResultModel';
import {surveyModel, type SurveyAnswers, type SurveyResult} from '@/models/placement/surveyModel';
import {userModel} from '@/models/user/userModel';
import {pause} from '@/utils/pacing';
import type {PlacementGoal} from '../routes';
import {useSteps} from './useSteps';

const hasCode = (failure: unknown, code: string) => failure instanceof RequestFailure && failure.businessCode === code;

/** A child that has a level keeps it. */
async function storeLevel(level: number) {
  try {
    await placementResultModel.uploadResult(level);
  } catch (failure) {
    if (!hasCode(failure, 'final.level.already.finished')) throw failure;
    await succeeded(placementResultModel.getResult());
  }
}

/**
 * The end of each way through placement: what was found out is stored, the profile is loaded, since the report takes the
 * level from there, and the report opens in place of the page. A failure says why, and another call repeats only what has
 * not succeeded.
 *
 * const {uploadSurvey, isRunning} = usePlacement({appId, seriesId, isOneOnOne});
 * return <BasePage showContent showLoading={isRunning}>… onPress={() => uploadSurvey(answers)}
 */
export function usePlacement(goal: PlacementGoal, settleMs: number = 200) {
  const {replace} = usePageNavigation();
  const isInFront = useIsInFront();
  const step = useSteps();
  const {appId = APP_IDS.ENGLISH} = goal;

  const {run, isRunning} = useSingleRun(async (store: () => Promise<SurveyResult | void>) => {
    try {
      const result = await store();
      await userModel.getUserInfo();
      await replace('PlacementResultPage', {...result, ...goal, success: true});
    } catch (failure) {
      if (hasCode(failure, 'user.age.not.suitable')) await replace('PlacementResultPage', {...goal, success: false});
      else if (!(failure instanceof RequestFailure)) throw failure;
      else if (isInFront()) Toast.show(hasCode(failure, 'invalid.nickname') ? failure.message : chain.common.netError);
    }
  });

  return {
    isRunning,
    uploadSurvey: (answers: SurveyAnswers) =>
      run(() =>
        step('survey', answers, async () => {
          const {response} = await surveyModel.upload(appId, answers);
          // The profile has its new level a moment later.
          await pause(settleMs);
          return response;
        }),
      ),
    storeLevel: (level: number) => run(() => step('level', level, () => storeLevel(level))),
  };
}
