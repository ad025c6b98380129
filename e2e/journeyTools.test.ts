import assert from 'node:assert/strict';
import {abroad, button} from './family.ts';
import {journey} from './journey.ts';

journey(
  'journeys can draw a widget, open a page and answer for the service',
  abroad,
  async ({page, phone, sandbox}) => {
    await phone.draw('Button', {title: 'Pay'}, ['onPress']);
    await button(page, 'Pay').click();
    await page.getByText('onPress', {exact: true}).waitFor();

    await phone.open('WebPage', {url: `${sandbox.serviceUrl}/pages/all/faq`});
    await page.frameLocator('iframe').getByText('What do we need').waitFor();

    sandbox.answer('/s/credits', {left: 2}, {left: 1});
    const ask = () => page.evaluate(async url => (await fetch(url)).json(), `${sandbox.serviceUrl}/api/s/credits`);
    assert.deepEqual([await ask(), await ask(), (await ask()).code], [{left: 2}, {left: 1}, 'not.found']);
    assert.deepEqual(sandbox.refusals, ['GET /api/s/credits: not.found, nothing answers this path']);
  },
);
