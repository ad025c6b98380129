import {setLanguage} from '@/localization/language';
import {childrenPrivacyPolicy, privacyPolicy, userAgreement} from './staticPages';

test.each([
  ['zh', /html_cn/],
  ['en', /html_en/],
  ['ja', /html_en/],
])('families with the language %s can read the agreements', async (language, address) => {
  await setLanguage(language);
  for (const page of [userAgreement(), privacyPolicy(), childrenPrivacyPolicy()]) expect(page?.url).toMatch(address);
});
