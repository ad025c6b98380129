import {getCountry} from '@/constants/countries';
import {STORAGE_HISTORY_ACCOUNT} from '@/constants/storageKeys';
import {accountModel} from '@/models/account/accountModel';
import {device} from '@/platform/device';
import {storage} from '@/utils/storage';

jest.mock('./RootNavigator', () => ({}));

test('a family from Korea that starts the app on a Chinese phone is still in Korea', async () => {
  jest.spyOn(device, 'locales').mockReturnValue([{language: 'zh', region: 'CN'}]);
  storage.save(STORAGE_HISTORY_ACCOUNT, {region: 'KR', account: 'ann@example.com'}, null);
  await import('./App');
  expect([getCountry().country, accountModel.state.region]).toEqual(['KR', 'KR']);
});
