import assert from 'node:assert/strict';
import {offerPackage} from '../sandbox/api/appUpdate.ts';
import {abroad, button, serviceButton} from './family.ts';
import {journey} from './journey.ts';

journey(
  'a newer app is offered at the start, and its download can be retried',
  abroad,
  async ({page, phone, sandbox}) => {
    await serviceButton(page).waitFor();
    offerPackage(sandbox.world, 'optional');
    sandbox.fail('/parents.apk', {status: 500});
    await phone.restart();
    await button(page, 'Update Later').waitFor();
    await button(page, 'Update Now').click();
    const download = page.waitForEvent('download');
    await button(page, 'Retry').click();
    const file = await download;
    assert.equal(file.suggestedFilename(), 'parents.apk');
    await page.getByRole('alertdialog').waitFor({state: 'detached'});
  },
);
