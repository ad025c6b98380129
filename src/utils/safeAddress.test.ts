import {isCampaignAddress, isSafeAddress, isTrustedPage} from './safeAddress';

test.each([
  ['https://www.example.com/campaigns/1?from=app', true],
  ['https://www.example.com/precampaigns', true],
  ['http://www.example.com/campaigns/1', false],
  ['https://evil.example/?x=https://www.example.com/campaigns/1', false],
  ['https://www.example.com@evil.example/campaigns/1', false],
  ['https://www.example.com/campaignsOfOthers/1', false],
  ['https://www.example.com/songs', false],
])('%s sells courses: %s', (address, expected) => expect(isCampaignAddress(address)).toBe(expected));

test.each([
  ['https://anything.example/app.apk', true],
  ['http://anything.example/app.apk', false],
  ['javascript:alert(1)', false],
  ['/app.apk', false],
])('%s is safe: %s', (address, expected) => expect(isSafeAddress(address)).toBe(expected));

test.each([
  ['https://www.example.com', true],
  ['https://m.example.com/wx/vip?force=1', true],
  ['https://static.example.com', true],
  ['http://www.example.com', false],
  ['https://www.example.com.evil.example', false],
  ['https://evil.example/?x=https://www.example.com', false],
  ['null', false],
])('%s may have the token: %s', (address, expected) => expect(isTrustedPage(address)).toBe(expected));
