import assert from 'node:assert/strict';
import {journey} from './journey.ts';

journey(
  'a family in mainland China reads the agreement and accepts it once; refusing leaves the app',
  {},
  async ({page, phone}) => {
    const agreement = page.getByRole('alertdialog', {name: '温馨提示'});
    await agreement.getByText('不同意并退出').click();
    await page.getByText('Tarvo ↻').click();

    await agreement.getByRole('link', {name: '《用户协议》'}).click();
    await page.frameLocator('iframe').getByText('欢迎使用澜朵').waitFor();
    await agreement.waitFor({state: 'hidden'});
    await phone.back();

    await agreement.getByText('同意', {exact: true}).click();
    await page.getByRole('alertdialog').waitFor({state: 'hidden'});
    await phone.restart();
    await page.getByRole('tab').first().waitFor();
    assert.equal(await page.getByRole('alertdialog').count(), 0);
  },
);
