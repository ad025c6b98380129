import {setLanguage} from '@/localization/language';
import {getConsumptionName} from './consumption';

test.each([
  ['the one that the family reads', ['zh-cn', 'en', 'ko'], 'ko'],
  ['else English', ['zh-cn', 'en'], 'en'],
  ['else Chinese', ['ja', 'zh-cn'], 'zh-cn'],
])('the language in which a purchase is named: %s', async (_, languages, expected) => {
  await setLanguage('ko');
  const names = languages.map(lang => ({lang, name: `Ten lessons (${lang})`}));
  expect(getConsumptionName(names)).toBe(`Ten lessons (${expected})`);
});
