import {serve} from '@test/serve';
import {ChildrenPopover} from '@/app/components/family/user-card/ChildrenPopover';
import {childQuestion} from '@/app/components/family/user-card/childQuestion';
import * as transport from '@/models/core/transport';
import {passportModel} from '@/models/passport/passportModel';
import {tokenModel} from '@/models/passport/tokenModel';
import {checkChildChoice} from './checkChildChoice';

const signIn = (name: string) => {
  tokenModel.setToken({access_token: name, refresh_token: `${name}-refresh`, expires_in: 7200});
  return checkChildChoice();
};

beforeEach(() => void jest.useFakeTimers());
afterEach(() => {
  tokenModel.clearRefreshInterval();
  jest.restoreAllMocks();
});

test('of two sign-ins in a row, only the second asks who learns, and promotions wait for its answer', async () => {
  let answer!: (reply: transport.Reply) => void;
  const exchange = jest.spyOn(transport, 'exchange');
  exchange.mockReturnValue(new Promise(resolve => (answer = resolve)));
  signIn('first');
  const second = signIn('second');
  await jest.advanceTimersByTimeAsync(1000);
  expect(exchange).toHaveBeenCalledTimes(1);
  expect(childQuestion.getState().open).toBe(1);
  answer({kind: 'reply', status: 200, body: {subAccountActive: false}});
  await second;
  expect(childQuestion.getState().open).toBe(0);
});

test('after a network fault the parent is asked all the same, unless the sign-in has ended', async () => {
  const replies: Record<string, unknown> = {
    '/s/user/permissions': {subAccountActive: true},
    '/s/user': {id: 7},
    '/s/user/sub/list': [{id: 7}, {id: 8}],
  };
  let isOnline = false;
  jest.spyOn(console, 'log').mockImplementation();
  const show = jest.spyOn(ChildrenPopover, 'show').mockImplementation(({onClosed}) => onClosed?.());
  const exchange = jest.spyOn(transport, 'exchange').mockImplementation(async ({url}) => {
    const path = Object.keys(replies).find(end => url.endsWith(end));
    return isOnline && path ? {kind: 'reply', status: 200, body: replies[path]} : {kind: 'offline'};
  });

  const left = signIn('left');
  await jest.advanceTimersByTimeAsync(60_000);
  expect(childQuestion.getState().open).toBe(0);
  const present = signIn('present');
  await jest.advanceTimersByTimeAsync(60_000);
  await left;
  isOnline = true;
  await jest.advanceTimersByTimeAsync(10_000);
  await present;
  expect(show).toHaveBeenCalledTimes(1);
  exchange.mockClear();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(exchange).not.toHaveBeenCalled();
});

test.each([
  ['asked when another child learned last on this phone', 8, 1],
  ['not asked when the same child goes on', 7, 0],
])('after a sign-in the parent is %s', async (_, lastOfAccount, questions) => {
  passportModel.saveUserIdStorage({userId: 7, loginType: passportModel.loadLoginTypeStorage(), account: 'ann'});
  jest.spyOn(passportModel, 'loadAccountStorage').mockReturnValue('ann');
  passportModel.saveUserIdByAccountStorage(lastOfAccount, '138@');
  serve({
    'GET /s/user/permissions': {subAccountActive: true},
    'GET /s/user/sub/list': [{id: 7}, {id: 8}],
    'GET /s/user': {id: 7, mobile: '138', email: ''},
  });
  const show = jest.spyOn(ChildrenPopover, 'show').mockImplementation(({onClosed}) => onClosed?.());
  const asked = signIn('again');
  await jest.advanceTimersByTimeAsync(1000);
  await asked;
  expect(show).toHaveBeenCalledTimes(questions);
});
