import {setLanguage} from '@/localization/language';
import {getExceptionsByCode, loadExceptions} from './exceptions';

test.each([
  ['zh', /^\p{Script=Han}+$/u],
  ['ko', /\p{Script=Hangul}/u],
  ['ja', /\p{Script=Katakana}/u],
  ['en', /^[\w ]+$/],
  ['th', /^[\w ]+$/],
])('a family that uses the app in "%s" can read why something failed', async (language, script) => {
  await setLanguage(language);
  await loadExceptions();
  const codes = ['network.timeout', 'final.level.already.finished', 'unknown'];
  const reasons = codes.map(code => getExceptionsByCode(code));
  reasons.forEach(reason => expect(reason).toMatch(script));
  expect(new Set(reasons).size).toBe(codes.length);
});
