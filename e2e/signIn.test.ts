import type {Page} from 'playwright-core';
import {SIGN_INS} from '../sandbox/seed.ts';
import {journey} from './journey.ts';

const {mobile, password, child} = SIGN_INS.china;
const english = {locales: ['en-US']};
const button = (page: Page, name: string) => page.getByRole('button', {name, exact: true});

async function signIn(page: Page) {
  await button(page, 'Log in').click();
  await page.getByPlaceholder('phone number').fill(mobile);
  await page.getByPlaceholder('Password').fill(password);
  await button(page, 'Log in').click();
}

journey(
  'a parent signs in, stays signed in after a restart, and signs out for good',
  english,
  async ({page, phone}) => {
    await signIn(page);
    await page.getByText(child).waitFor();
    await phone.restart();
    await page.getByText(child).waitFor();
    await button(page, 'Log out').click();
    await button(page, 'Log in').waitFor();
    await phone.restart();
    await button(page, 'Log in').waitFor();
  },
);

journey('a service that fails is said in words, and the next try works', english, async ({page, sandbox}) => {
  sandbox.fail('/user/login', {status: 500});
  await signIn(page);
  await page.getByText('Network Offline').waitFor();
  await button(page, 'Log in').click();
  await page.getByText(child).waitFor();
});

journey(
  'a screen that cannot be fetched says so, and opens once the phone is online',
  english,
  async ({page, phone}) => {
    await button(page, 'Log in').waitFor();
    await phone.offline();
    await button(page, 'Log in').click();
    await page.getByText('This page didn’t open').waitFor();
    await phone.online();
    await button(page, 'Try again').click();
    await page.getByPlaceholder('phone number').waitFor();
  },
);
