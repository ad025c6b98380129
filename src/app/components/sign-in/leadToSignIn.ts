import {navigate} from '@/app/navigation/navigate';
import {tokenModel} from '@/models/passport/tokenModel';

/**
 * For what has failed and stays on its page for another try. Where the sign-in has run out, the family signs in above that
 * page, and needs to read of no failure:
 *
 * if (!(await leadToSignIn(isInFront))) Toast.show(message);
 */
export async function leadToSignIn(isInFront: () => boolean) {
  const isOver = await tokenModel.isOver();
  if (isOver && isInFront()) await navigate('LoginPage');
  return isOver;
}
