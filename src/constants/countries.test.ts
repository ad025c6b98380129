import {device} from '@/platform/device';
import {getDefaultBusinessEntityId} from '@/utils/subjects';
import {
  COUNTRY_LIST,
  formatFieldByCountry,
  formatUrlByCountry,
  getCountry,
  getCountryByCountryId,
  getMoneyUnitString,
  isSeamBusinessRegion,
  setCountryByKey,
  setCountryBySystem,
} from './countries';
import {APP_IDS} from './subjects';

const startOnPhone = (region?: string) => {
  jest.spyOn(device, 'locales').mockReturnValue([{language: 'en', region}]);
  setCountryBySystem();
  return getCountry().country;
};

test('a phone of a region that the app does not serve changes nothing', () => {
  expect(startOnPhone('CA')).toBe('CA');
  expect(startOnPhone('FR')).toBe('CA');
  expect(startOnPhone(undefined)).toBe('CA');
});

test('a stored account of no known region counts as American', () => {
  setCountryByKey('KR');
  setCountryByKey(undefined);
  expect(getCountry().country).toBe('US');
});

test('the current region is handed out as a copy', () => {
  setCountryByKey('JP');
  getCountry().country = 'TH';
  expect(getCountry().country).toBe('JP');
});

test('mainland China has the id 0, and the first of two regions with one id is found', () => {
  expect([0, 1, 86, undefined].map(id => getCountryByCountryId(id).country)).toEqual(['CN', 'US', 'US', 'US']);
});

test.each([
  ['CN', '¥', 'name', 'x?a=1&country=cn', 3],
  ['HK', '$', 'name', 'x?a=1&country=hk', 3],
  ['US', '$', 'nameUs', 'x?a=1&country=us', 3],
  ['KR', '₩', 'nameKr', 'x?a=1&country=kr', 3],
  ['MN', '¥', 'nameMn', 'x?a=1&country=mn', 38],
])('%s has its own money, fields, pages and classes', (country, money, field, url, entity) => {
  setCountryByKey(country);
  expect(getMoneyUnitString()).toBe(money);
  expect(formatFieldByCountry('name')).toBe(field);
  expect(formatUrlByCountry('x?a=1')).toBe(url);
  expect(getDefaultBusinessEntityId(APP_IDS.ENGLISH)).toBe(entity);
  expect(getDefaultBusinessEntityId(APP_IDS.READ_TRAINING_CAMP, true)).toBe(4);
  expect(getDefaultBusinessEntityId(APP_IDS.ART, true)).toBe(15);
});

test('accounts move within the Chinese service area only', () => {
  expect([isSeamBusinessRegion(0, 886), isSeamBusinessRegion(1, 1), isSeamBusinessRegion(0, 1)]).toEqual([
    true,
    true,
    false,
  ]);
});

test('rights differ where the law or the market does', () => {
  const by = (test: (row: (typeof COUNTRY_LIST)[number]) => boolean) =>
    COUNTRY_LIST.filter(test).map(({country}) => country);
  expect(by(({authority}) => !authority.canAppointment)).toEqual(['MN']);
  expect(by(({authority}) => !authority.playback.checkIsVip)).toEqual(['TH']);
  expect(by(({appIds}) => appIds.length === 8)).toEqual(['CN', 'HK', 'MO', 'TW']);
});
