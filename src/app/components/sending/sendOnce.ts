import {RequestFailure} from '@/models/core/request';
import {watchSignIn} from '@/models/core/signIn';
import {Alert} from '../kit/alert/Alert';

/**
 * Sends what must not happen twice, such as a booking. When no answer comes, `find` asks the service whether it was done
 * all the same, and what it finds is given. Rejects when it was not done, which the parent has been told by then. The
 * request says `hideUnanswered`.
 */
export async function sendOnce<Found>(
  send: () => Promise<unknown>,
  find: () => Promise<Found>,
  tell: (message: string) => void = content => Alert.show({content}),
) {
  const isSameSignIn = watchSignIn();
  try {
    await send();
    return undefined;
  } catch (failure) {
    const mayBeDone = failure instanceof RequestFailure && failure.isUnanswered;
    if (!mayBeDone || !isSameSignIn()) throw failure;
    const found = await find();
    if (found) return found;
    if (isSameSignIn()) tell(failure.message);
    throw failure;
  }
}
