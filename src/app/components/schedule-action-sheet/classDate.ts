import dayjs from 'dayjs';
import {chain} from '@/localization/catalogue';
import {checkLanguage, LANGUAGE_EN, LANGUAGE_TH} from '@/localization/language';

/** Dates such as "Mar 5th 18:30"; other languages put the month's number first. */
export const hasEnglishDates = () => [LANGUAGE_EN, LANGUAGE_TH].some(checkLanguage);

/** When a class begins, without its year. */
export function formatClassDate(beginAt: number) {
  const date = dayjs.unix(beginAt);
  if (hasEnglishDates()) return date.format('MMM Do HH:mm');
  const {month, day} = chain.common;
  return `${date.month() + 1}${month}${date.date()}${day} ${date.format('HH:mm')}`;
}
