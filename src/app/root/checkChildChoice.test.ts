import {childQuestion} from '@/app/components/user-card/childQuestion';
import * as transport from '@/models/core/transport';
import {tokenModel} from '@/models/passport/tokenModel';
import {checkChildChoice} from './checkChildChoice';

const signIn = (name: string) => {
  tokenModel.setToken({access_token: name, refresh_token: `${name}-refresh`, expires_in: 7200});
  return checkChildChoice();
};

beforeEach(() => void jest.useFakeTimers());
afterEach(() => tokenModel.clearRefreshInterval());

test('after two sign-ins in a row offers wait until the second family is known', async () => {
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
