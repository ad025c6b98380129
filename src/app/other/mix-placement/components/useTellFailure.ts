import {useIsInFront} from '@/app/components/kit/hooks/useScreenFocus';
import {Toast} from '@/app/components/kit/toast/Toast';
import {navigate} from '@/app/navigation/navigate';
import {chain} from '@/localization/catalogue';
import {signInRenewal} from '@/models/core/api';
import {tokenModel} from '@/models/passport/tokenModel';

/**
 * Says why a step went no further. Where the sign-in has ended, the family signs in above the page, whose answers stay for
 * the next press.
 */
export function useTellFailure() {
  const isInFront = useIsInFront();
  return async (message: string = chain.common.netError) => {
    // The service may have refused the sign-in just now.
    await signInRenewal();
    if (!isInFront()) return;
    if (tokenModel.isLogin()) Toast.show(message);
    else await navigate('LoginPage');
  };
}
