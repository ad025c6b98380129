import {getLocaleName} from './catalogue';

export const LANGUAGE_ZH = 'zh';

/**
 * The name of a field, picture or style in the language in use: `title` in Chinese, `titleKo` in Korean.
 * Without `byLanguage` there are two variants only, Chinese and English.
 */
export function formatField(name: string, byLanguage = true) {
  const code = getLocaleName();
  if (code === LANGUAGE_ZH) return name;
  return name + (byLanguage ? code[0].toUpperCase() + code.slice(1) : 'En');
}
