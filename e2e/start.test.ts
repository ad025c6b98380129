import {journey} from './journey.ts';

const languages = [
  {locales: ['zh-CN'], region: 'CN', tabs: ['首页', '约老师', '看动画', '我的']},
  {locales: ['en-US'], region: 'US', tabs: ['Home', 'Classes', 'Videos', 'Me']},
];

for (const {locales, region, tabs} of languages)
  journey(`the app starts in the phone's language: ${locales[0]}`, {locales, region}, async ({page}) => {
    for (const name of tabs) await page.getByRole('tab', {name, exact: true}).waitFor();
  });
