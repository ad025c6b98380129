import {device} from '@/platform/device';
import {CHANNEL_GLOBAL_KEY, globalData} from '@/utils/globalData';
import {payAddress} from './payAddress';

test.each([
  ['https://www.example.com/campaigns/1?cid=3', true],
  ['https://m.example.com/wx/vip', true],
  ['http://www.example.com/campaigns/1', false],
  ['https://evil.example/?x=https://www.example.com/campaigns', false],
  ['https://www.example.com.evil.example/campaigns/1', false],
  ['https://www.example.com@evil.example/campaigns/1', false],
])('%s gets the sign-in: %s', (url, expected) =>
  expect(payAddress(url, 'secret', '').includes('secret')).toBe(expected),
);

test('what the page asked to get back after the sign-in goes last and unchanged', () => {
  const address = payAddress('https://www.example.com/campaigns/1', 'secret', 'step=2&from=a%20b');
  expect(address).toMatch(/^https:\/\/www\.example\.com\/campaigns\/1\?appChannel=.*&token=secret&step=2&from=a%20b$/);
});

test.each([
  ['an iPhone', true, 'tarvo', 'apple'],
  ['a phone with the app from Huawei', false, 'huawei', 'huawei'],
  ['another phone', false, 'tarvo', 'default'],
] as const)('a page that sells lessons knows how they can be paid on %s', (_, isIos, channel, name) => {
  Object.assign(device, {isIos});
  globalData.set(CHANNEL_GLOBAL_KEY, channel);
  expect(payAddress('https://www.example.com/campaigns/1', '', '')).toContain(`appChannel=${name}&`);
  Object.assign(device, {isIos: false});
});
