import {setCountryByKey} from '@/constants/countries';
import {accountOf} from './accountOf';

test.each([
  ['KR', '010-1234-5678', '01012345678'],
  ['KR', '+82 10 1234 5678', '1012345678'],
  ['US', '+1 (213) 555-0123', '2135550123'],
  ['US', '123 555 0123', '1235550123'],
  ['KR', '010-family@example.com ', '010-family@example.com'],
  ['KR', '82-seoul', '82-seoul'],
])('in %s "%s" stands for %s', (region, typed, account) => {
  setCountryByKey(region);
  expect(accountOf(typed)).toBe(account);
});
