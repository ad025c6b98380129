import type {Page} from 'playwright-core';
import {SIGN_INS} from '../sandbox/seed.ts';
import {journey} from './journey.ts';

const {mobile, password, child} = SIGN_INS.china;
const button = (page: Page, name: string) => page.getByRole('button', {name, exact: true});

async function signIn(page: Page) {
  await button(page, '登录').click();
  await page.getByPlaceholder('手机号').fill(mobile);
  await page.getByPlaceholder('密码').fill(password);
  await button(page, '登录').click();
}

journey('a parent signs in, stays signed in after a restart, and signs out for good', {}, async ({page, phone}) => {
  await signIn(page);
  await page.getByText(child).waitFor();
  await phone.restart();
  await page.getByText(child).waitFor();
  await button(page, '退出登录').click();
  await button(page, '登录').waitFor();
  await phone.restart();
  await button(page, '登录').waitFor();
});

journey('a service that fails is said in words, and the next try works', {}, async ({page, sandbox}) => {
  sandbox.fail('/user/login', {status: 500});
  await signIn(page);
  await page.getByText('网络异常').waitFor();
  await button(page, '登录').click();
  await page.getByText(child).waitFor();
});

journey('a screen that cannot be fetched says so, and opens once the phone is online', {}, async ({page, phone}) => {
  await phone.offline();
  await button(page, '登录').click();
  await page.getByText('页面出了点问题').waitFor();
  await phone.online();
  await button(page, '重试').click();
  await page.getByPlaceholder('手机号').waitFor();
});
