import dayjs, {type Dayjs} from 'dayjs';
import {chain} from '@/localization/catalogue';
import {checkLanguage, LANGUAGE_EN, LANGUAGE_TH} from '@/localization/language';

/** Dates such as "Mar 5th 18:30"; other languages put the month's number first. */
export const hasEnglishDates = () => [LANGUAGE_EN, LANGUAGE_TH].some(checkLanguage);

const monthAndDay = (date: Dayjs) => `${date.month() + 1}${chain.common.month}${date.date()}${chain.common.day}`;

/** When a class begins, without its year. */
export function formatClassDate(beginAt: number) {
  const date = dayjs.unix(beginAt);
  return hasEnglishDates() ? date.format('MMM Do HH:mm') : `${monthAndDay(date)} ${date.format('HH:mm')}`;
}

/** A day of a calendar for those who hear it. Whoever steers by voice says its number as it is written there. */
export const spokenDay = (date: Dayjs) =>
  hasEnglishDates() ? date.format('dddd D MMMM') : `${monthAndDay(date)} ${date.format('dddd')}`;
