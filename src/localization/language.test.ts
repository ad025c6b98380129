import {act, renderHook} from '@testing-library/react';
import dayjs from 'dayjs';
import {setCountryByKey} from '@/constants/countries';
import {device} from '@/platform/device';
import {chain, t, useText} from './catalogue';
import {formatField, getLanguage, setLanguage, setLanguageByStorage} from './language';

test.each([
  // chosen, phone's language, region, language, dates
  [undefined, 'ja', 'JP', 'ja', 'ja'],
  [undefined, 'ja', 'MY', 'zh', 'zh-cn'],
  [undefined, 'zh', 'TW', 'zh', 'zh-cn'],
  [undefined, 'fr', 'US', 'en', 'en-gb'],
  ['th', 'en', 'ID', 'th', 'th'],
  ['vi', 'en', 'US', 'vi', 'zh-cn'],
])('chosen %s, phone in %s, region %s: starts in %s', async (chosen, phone, region, language, dates) => {
  jest.spyOn(device, 'locales').mockReturnValue([{language: phone}, {language: 'ko'}]);
  setCountryByKey(region);
  await setLanguageByStorage(chosen);
  expect(getLanguage()).toBe(language);
  expect(dayjs.locale()).toBe(dates);
});

test('after a switch, texts and dates are shown in the new language', async () => {
  await setLanguage('zh');
  const day = dayjs('2026-03-05');
  const {result} = renderHook(() => [useText().tab.mine, t('tab.mine'), dayjs(day.toDate()).format('MMM Do')]);
  expect(result.current).toEqual(['我的', '我的', '3月 5日']);
  await act(() => setLanguage('en'));
  expect(result.current).toEqual(['Me', 'Me', 'Mar 5th']);
});

test('the last choice wins, however long an earlier one takes to arrive', async () => {
  await Promise.all([setLanguage('en'), setLanguage('zh')]);
  expect(getLanguage()).toBe('zh');
});

test('Chinese stands in for texts and languages that are missing', async () => {
  await setLanguage('en');
  expect([t('art.lesson.submit'), chain.math.lesson.unitTestTips]).toEqual(['提交作品', expect.stringMatching('测试')]);
  await setLanguage('xx');
  expect([getLanguage(), t('tab.home'), chain.common.playNext()]).toEqual(['xx', '首页', '下一集 5s']);
});

test('a language with few texts of its own uses those of another language for the rest', async () => {
  await setLanguage('th');
  expect([chain.country.th, chain.country.mn, chain.mine.myCreditLeft({count: 2})]).toEqual([
    'ประเทศไทย',
    'Mongolia',
    '2 Credits Left',
  ]);
  await setLanguage('id');
  expect([chain.tab.course, chain.tab.home, chain.courseInfo.base_level_10_4]).toEqual([
    '约课',
    '首页',
    'Make speeches',
  ]);
});

test.each([
  ['zh', 'name', 'name'],
  ['th', 'nameTh', 'nameEn'],
])('in %s the field "name" is %s, or %s where only two languages exist', async (language, own, ofTwo) => {
  await setLanguage(language);
  expect([formatField('name'), formatField('name', false)]).toEqual([own, ofTwo]);
});

test('days near today have names, others a date', async () => {
  jest.useFakeTimers({now: new Date('2026-03-05T12:00')});
  await setLanguage('zh');
  const names = ['2026-03-02', '2026-03-04', '2026-03-05', '2026-03-06', '2026-03-08', '2026-03-12'];
  expect(names.map(name => dayjs(name).calendar())).toEqual([
    '星期一',
    '昨天',
    '今天',
    '明天',
    '星期日',
    '3月12日 星期四',
  ]);
  jest.useRealTimers();
});
