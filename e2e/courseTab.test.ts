import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {SIGN_INS} from '../sandbox/seed.ts';
import {button, chooseChild, signInChina} from './family.ts';
import {journey} from './journey.ts';

const card = (page: Page, name: string) => page.getByRole('button', {name: new RegExp(`^${name}`)});

/** Holds a card until it comes loose, and lets it go over another one. */
async function drag(page: Page, from: string, to: string) {
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    session.send('Input.dispatchTouchEvent', {type, touchPoints: y === undefined ? [] : [{x: 180, y}]});
  const [start, end] = await Promise.all([from, to].map(async name => (await card(page, name).boundingBox())!.y + 60));
  await touch('touchStart', start);
  const copy = page.getByText(from, {exact: true}).locator('visible=true').nth(1);
  await copy.waitFor();
  for (let step = 1; step <= 10; step++) await touch('touchMove', start! + ((end! - start!) * step) / 10);
  await touch('touchEnd');
  await copy.waitFor({state: 'detached'});
}

/** The cards from top to bottom. */
async function orderOf(page: Page, names: string[]) {
  const tops = await Promise.all(names.map(async name => ({name, y: (await card(page, name).boundingBox())?.y ?? 0})));
  return tops.sort((one, other) => one.y - other.y).map(({name}) => name);
}

journey('a family puts its courses into an order of its own, which stays', {}, async ({page, phone}) => {
  await button(page, '同意').click();
  await signInChina(page, SIGN_INS.lists);
  await chooseChild(page, 'Coco');
  await phone.open('CoursePage');
  const guide = page.getByRole('dialog', {name: '长按卡片即可排序'});
  await guide.waitFor();
  await phone.back();
  await guide.waitFor({state: 'detached'});

  const courses = ['英语基础课程', '美术课程', '思维课程'];
  assert.deepEqual(await orderOf(page, courses), courses);
  await drag(page, '英语基础课程', '美术课程');
  assert.deepEqual(await orderOf(page, courses), ['美术课程', '英语基础课程', '思维课程']);
  await drag(page, '思维课程', '美术课程');
  await phone.restart();
  await phone.open('CoursePage');
  await card(page, '思维课程').waitFor();
  assert.deepEqual(await orderOf(page, courses), ['思维课程', '美术课程', '英语基础课程']);
  assert.equal(await guide.count(), 0);
});
