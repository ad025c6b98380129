import * as transport from '@/models/core/transport';
import {tokenModel} from '@/models/passport/tokenModel';
import {promotionActivityModel} from '@/models/promotion/promotionActivityModel';
import {userModel} from '@/models/user/userModel';
import {followChild, loadHome} from './loadHome';

const BORN_2019 = Date.UTC(2019, 4, 20) / 1000;

test('a new child is offered what fits its age as soon as its birthday is known', async () => {
  const answers: Record<string, unknown> = {
    '/s/user': {id: 1, birthday: '0000-00-00'},
    '/s/events/promotions/public': [{id: 7, position: 1, youngest: BORN_2019 - 9e6}],
  };
  jest.spyOn(transport, 'exchange').mockImplementation(async ({url}) => {
    const [, body = {}] = Object.entries(answers).find(([path]) => url.endsWith(path)) ?? [];
    return {kind: 'reply', status: 200, body};
  });
  tokenModel.setToken({access_token: 'a', refresh_token: 'b', expires_in: 9000});
  const stop = followChild();
  await loadHome(true);
  const offers = () => promotionActivityModel.state.homeFixedActivities.length;
  expect(offers()).toBe(0);
  const offered = new Promise<void>(resolve => {
    promotionActivityModel.slice.subscribe(() => offers() && resolve());
  });
  await userModel.updateInfo({nickname: 'Leo', birthday: '2019-05-20'});
  await offered;
  stop();
});
