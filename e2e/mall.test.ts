import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import {findGift} from '../sandbox/school/mall.ts';
import {SIGN_INS} from '../sandbox/seed.ts';
import {button, chooseChild, signInChina} from './family.ts';
import {journey} from './journey.ts';

const {child} = SIGN_INS.china;

async function enter(page: Page) {
  await button(page, '同意').click();
  await signInChina(page);
  await chooseChild(page, child);
}

journey(
  'a gift in the chosen color is exchanged once, though the parent presses twice and the answer is lost',
  {},
  async ({page, sandbox, phone}) => {
    const {mall} = sandbox.world.school;
    await enter(page);
    await phone.open('MallPage');
    await page.getByRole('button', {name: '吸管水杯'}).click();
    await button(page, '立即兑换').click();
    await button(page, '确定').click();
    await page.getByText('请选择颜色').nth(1).waitFor();
    await page.getByRole('radio', {name: '草莓粉'}).click();
    await button(page, '增加').click();
    assert.equal(await button(page, '增加').isDisabled(), true);
    await button(page, '确定').click();

    const [account] = sandbox.world.accounts;
    // A browser sends it a second time by itself.
    sandbox.fail('/tcoins/exchange', {status: 0, delayMs: 500, times: 2});
    await button(page, '确认兑换').dblclick();
    // The order arrives, and only the answer gets lost.
    const [, pink] = mall.record(findGift(4001), account!).skuList;
    mall.exchange(
      {account: account!, child: account!.children[0]!},
      {giftId: 4001, skuId: pink!.id, amount: 2, addressId: 7002},
    );
    await page.getByText('恭喜你，兑换成功！').waitFor();
    assert.deepEqual(
      mall.orders.map(({option, amount, address}) => [option?.name.zh, amount, address.name]),
      [['草莓粉', 2, '李思雨']],
    );
    await button(page, '返回商城').click();
    await page.getByText('80', {exact: true}).waitFor();

    await page.getByRole('button', {name: '月亮小夜灯'}).click();
    assert.equal(await button(page, '金币不足').isDisabled(), true);
  },
);
