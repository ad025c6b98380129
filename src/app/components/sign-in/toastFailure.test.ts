import * as navigation from '@/app/navigation/navigate';
import {$api} from '@/models/core/api';
import {RequestFailure} from '@/models/core/request';
import {tokenModel} from '@/models/passport/tokenModel';
import {Toast} from '../kit/toast/Toast';
import {toastFailure} from './toastFailure';

const NOT_SIGNED_IN = 401;
const failure = (status?: number, isCancelled?: boolean) =>
  new RequestFailure($api.post('/'), 'sold out', status, undefined, undefined, isCancelled);

test.each([
  ['reads why', failure(400), false, ['sold out']],
  ['signs in first if the sign-in has run out', failure(NOT_SIGNED_IN), true, ['LoginPage']],
  ['reads why if the service refuses only this', failure(NOT_SIGNED_IN), false, ['sold out']],
  ['reads nothing if another child was chosen meanwhile', failure(undefined, true), false, []],
])('when an action fails, a parent %s', async (_, reason, isOver, shown) => {
  const seen: unknown[] = [];
  jest.spyOn(tokenModel, 'hasSignInEnded').mockResolvedValue(isOver);
  jest.spyOn(navigation, 'navigate').mockImplementation(async page => void seen.push(page));
  jest.spyOn(Toast, 'show').mockImplementation(text => seen.push(text) as never);
  await toastFailure(reason);
  expect(seen).toEqual(shown);
});
