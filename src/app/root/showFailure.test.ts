import {Toast} from '@/app/components/kit/toast/Toast';
import * as navigation from '@/app/navigation/navigate';
import {$api} from '@/models/core/api';
import {RequestFailure} from '@/models/core/request';
import {tokenModel} from '@/models/passport/tokenModel';
import {showFailure} from './showFailure';

const navigate = jest.spyOn(navigation, 'navigate').mockResolvedValue(undefined as never);
const toast = jest.spyOn(Toast, 'show').mockReturnValue(undefined as never);

test.each([
  ['a family whose sign-in has run out is led to the sign-in page', true, true, [['LoginPage']], []],
  ['a family that is still signed in reads why it was refused', true, false, [], [['No']]],
  ['a guest reads why it was refused', false, true, [], [['No']]],
])('%s', async (_, isLogin, hasEnded, opened, told) => {
  jest.spyOn(tokenModel, 'isLogin').mockReturnValue(isLogin);
  jest.spyOn(tokenModel, 'hasSignInEnded').mockResolvedValue(hasEnded);
  await showFailure(new RequestFailure($api.post('/'), 'No', 401));
  expect([navigate.mock.calls, toast.mock.calls]).toEqual([opened, told]);
});
