import {setCountryByKey} from '@/constants/countries';
import {APP_IDS} from '@/constants/subjects';
import {setLanguage} from '@/localization/language';
import {getConsumptionBusinessEntityIds, getConsumptionName} from './consumption';

const {ART, ELOQUENCE, ENGLISH, MATH, MATH_K12, PIANO, READ_SPECULATIVE} = APP_IDS;
/** The service's ids of those who teach English: foreign and Chinese teachers, schools, camps and partners. */
const [FOREIGN, CHINESE, SCHOOL, CAMP, READING, READING_ALONE, MONGOLIAN, HONG_KONG] = [3, 4, 10, 12, 37, 51, 38, 39];

test.each([
  ['art', 'CN', ART, [15]],
  ['thinking', 'CN', MATH, [20]],
  ['speech', 'CN', ELOQUENCE, [24]],
  ['piano', 'CN', PIANO, [28]],
  ['school maths', 'CN', MATH_K12, [34]],
  ['Chinese reading', 'CN', READ_SPECULATIVE, [36]],
  ['English', 'CN', ENGLISH, [FOREIGN, CHINESE, HONG_KONG, SCHOOL, CAMP, READING, READING_ALONE]],
  ['English in Mongolia', 'MN', ENGLISH, [MONGOLIAN, CHINESE]],
])('a family sees the credits of all who teach %s', (_, country, subject, teaching) => {
  setCountryByKey(country);
  expect(getConsumptionBusinessEntityIds([subject])).toEqual(teaching);
});

test.each([
  ['the one that the family reads', ['zh-cn', 'en', 'ko'], 'ko'],
  ['else English', ['zh-cn', 'en'], 'en'],
  ['else Chinese', ['ja', 'zh-cn'], 'zh-cn'],
])('the language in which a purchase is named: %s', async (_, languages, expected) => {
  await setLanguage('ko');
  const names = languages.map(lang => ({lang, name: `Ten lessons (${lang})`}));
  expect(getConsumptionName(names)).toBe(`Ten lessons (${expected})`);
});
