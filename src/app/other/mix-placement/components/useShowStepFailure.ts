import {useFrontCheck} from '@/app/components/kit/hooks/useScreenFocus';
import {Toast} from '@/app/components/kit/toast/Toast';
import {leadToSignIn} from '@/app/components/sign-in/leadToSignIn';
import {chain} from '@/localization/catalogue';

/**
 * Shows why a step has failed. If the sign-in has ended, the family signs in above the page, which keeps its answers
 * for the next press.
 */
export function useShowStepFailure() {
  const isInFront = useFrontCheck();
  return async (message: string = chain.common.netError) => {
    if (!(await leadToSignIn(isInFront)) && isInFront()) Toast.show(message);
  };
}
