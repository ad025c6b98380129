import {setLanguage} from '@/localization/language';
import {autoFont, contentFont, GothamFont, HYZhengYuanFont, NanumGothicFont, zhOrEnFont} from './fonts';

afterAll(() => setLanguage('zh'));

test.each([
  ['Chinese, also where other languages take the Latin font', 'zh', () => autoFont(true, true), HYZhengYuanFont.bold],
  ['Korean', 'ko', () => autoFont(), NanumGothicFont.normal],
  ['a figure in Korean', 'ko', () => autoFont(true, true), GothamFont.bold],
  ['Thai', 'th', () => autoFont(), GothamFont.normal],
  ['an English name in Chinese', 'zh', () => contentFont('Emma', false), GothamFont.normal],
  ['a Korean name with a Chinese character', 'ko', () => contentFont('김美', false), HYZhengYuanFont.normal],
  ['an empty text', 'ko', () => zhOrEnFont('', true), GothamFont.bold],
])('the font for %s', async (_, language, choose, font) => {
  await setLanguage(language);
  expect(choose()).toEqual(font);
});
