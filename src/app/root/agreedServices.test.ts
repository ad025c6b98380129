import {STORAGE_HOME_AGREEMENT_AND_POLICY} from '@/constants/storageKeys';
import {setCountryByKey} from '@/constants/countries';
import {nativeModule} from '@/platform/native';
import {permissions} from '@/platform/permissions';
import {storage} from '@/utils/storage';
import {startAgreedServices} from './agreedServices';

test('once a family has accepted the agreement, its phone is ready for classes, WeChat and messages', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(permissions, 'check').mockResolvedValue('denied');
  const push = nativeModule('MPush')!;
  const steps = [
    jest.spyOn(nativeModule('CocosController')!, 'initCocos2dxHelper').mockReturnValue(),
    jest.spyOn(nativeModule('WeChat')!, 'registerApp'),
    jest.spyOn(push, 'init'),
    // Android shows no message without a channel, nor without the permission.
    jest.spyOn(push, 'createChannel'),
    jest.spyOn(permissions, 'request').mockResolvedValue(['granted']),
  ];
  const start = async () => {
    startAgreedServices();
    await jest.advanceTimersByTimeAsync(0);
    return steps.map(({mock}) => mock.calls.length);
  };
  setCountryByKey('CN');
  expect(await start()).toEqual([0, 0, 0, 0, 0]);
  storage.save(STORAGE_HOME_AGREEMENT_AND_POLICY, true, null);
  expect(await start()).toEqual([1, 1, 1, 1, 1]);
  expect(await start()).toEqual([1, 1, 1, 1, 1]);
  jest.useRealTimers();
});
