import assert from 'node:assert/strict';
import {abroad, button, enterAbroad} from './family.ts';
import {journey} from './journey.ts';

/** Its last page holds nothing to read. */
const BOOK = 303008;
const DUBBING = 2;

journey(
  'a dubbed page that could not be uploaded is sent again, and the whole book is saved',
  {...abroad, width: 812, height: 375},
  async ({page, sandbox, phone}) => {
    await page.context().grantPermissions(['microphone']);
    const dubbings = () =>
      [...sandbox.world.of<Map<string, {dubbing: string[]}>>('bookReadings').values()].map(({dubbing}) => dubbing);
    const isStored = async (uri: string) => {
      const sound = await fetch(`${sandbox.serviceUrl}/resource${uri}`);
      return Buffer.from(await sound.arrayBuffer()).toString('latin1', 0, 4) === 'RIFF';
    };
    await enterAbroad(page);
    await phone.open('PictureBookContentPage', {bookId: BOOK, bookMode: DUBBING});

    // The child reads once it has heard the page.
    const stop = button(page, 'Stop recording');
    await stop.waitFor();
    await page.waitForTimeout(1000);
    sandbox.fail('/asset/signature/oss', {status: 500});
    await stop.click();
    await page.getByText('Your recording of page 1 could not be uploaded. Try again?').waitFor();
    await page.getByText('Retry', {exact: true}).click();
    await button(page, 'Hear my voice').click();
    await page.getByRole('button', {name: 'Hear my voice', pressed: true}).waitFor();

    await button(page, 'Next').click();
    await stop.waitFor();
    await page.waitForTimeout(1000);
    assert.deepEqual(dubbings(), []);
    // The recording ends with the page, and the last page is there before it has been uploaded.
    await button(page, 'Next').click();
    while (!dubbings()[0]?.length) await page.waitForTimeout(20);
    const [dubbing = []] = dubbings();
    assert.deepEqual([dubbing.length, await Promise.all(dubbing.map(isStored))], [2, [true, true]]);
    assert.deepEqual(sandbox.refusals, []);
  },
);
