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
