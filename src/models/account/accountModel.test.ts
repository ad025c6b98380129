import {getCountry, setCountryByKey} from '@/constants/countries';
import * as transport from '../core/transport';
import {tokenModel} from '../passport/tokenModel';
import {userModel} from '../user/userModel';
import './accountModel';

test('the region follows the profile of each account, also after a sign-in that the service has ended', async () => {
  const exchange = jest.spyOn(transport, 'exchange');
  const answer = (body: object, status = 200) => exchange.mockResolvedValueOnce({kind: 'reply', status, body});
  setCountryByKey('US');
  const load = async (countryId: number) => {
    tokenModel.syncToken({access_token: 'a', refresh_token: 'b', expires_in: 9e9});
    answer({id: 7, countryId});
    await userModel.getUserInfo();
    return getCountry().country;
  };
  expect(await load(82)).toBe('KR');
  answer({}, 401);
  await tokenModel.checkLogin(9e9);
  expect(await load(81)).toBe('JP');
  tokenModel.clearRefreshInterval();
});
