import assert from 'node:assert/strict';
import {abroad} from './family.ts';
import {drag, middleOf, openGallery, swipe} from './gallery.ts';
import {journey} from './journey.ts';

journey('a finger refreshes a list and moves a progress bar', abroad, async ({page}) => {
  await openGallery(page, 'Lists');
  const row = await middleOf(page.getByText('Lesson 2', {exact: true}));
  await drag(page, row, {x: row.x, y: row.y + 30});
  await drag(page, row, {x: row.x, y: row.y + 250});
  await page.getByText('Refreshed 1 times').waitFor();
  await page.getByRole('progressbar').waitFor({state: 'hidden'});
  await swipe(page, row, {x: row.x, y: row.y + 250});
  await page.getByText('Refreshed 2 times').waitFor();
  await page.getByRole('progressbar').waitFor({state: 'hidden'});

  await openGallery(page, 'Small widgets');
  const bar = page.getByRole('slider');
  await bar.scrollIntoViewIfNeeded();
  const {x, y, width} = await middleOf(bar);
  const left = x - width / 2;
  await page.mouse.click(left + width - 2, y);
  await page.getByText('100 %', {exact: true}).waitFor();
  // Once to the middle, and from there a little further.
  await drag(page, {x: left + width - 10, y}, {x, y});
  await page.getByText('50 %', {exact: true}).waitFor();
  await drag(page, {x, y}, {x: x - (width - 20) / 4, y});
  await page.getByText('25 %', {exact: true}).waitFor();
  await bar.press('Enter');
  await bar.press('ArrowRight');
  await page.getByText('30 %', {exact: true}).waitFor();
});

journey(
  'a guest is led to the sign-in page, and the back button leads back to where it was',
  abroad,
  async ({page, phone}) => {
    await openGallery(page, 'Signed out');
    await page.getByText('Log in to view more').waitFor();
    await page.getByRole('button', {name: 'Log in', exact: true}).click();
    await page.getByRole('textbox').first().waitFor();
    await phone.back();
    await page.getByText('Log in to view more').waitFor();
  },
);

journey(
  'a mouse moves the lists of the phone frame as a finger does',
  {...abroad, width: 1280, height: 900},
  async ({page, sandbox}) => {
    await page.goto(sandbox.phoneUrl);
    const app = page.frameLocator('#screen');
    await app.getByRole('tab').first().waitFor();
    await page.getByRole('button', {name: 'Gallery'}).click();
    await app.getByText('Lists', {exact: true}).click();
    const row = await middleOf(app.getByText('Lesson 9', {exact: true}));
    await drag(page, row, {x: row.x, y: row.y - 250});
    await app.getByText('Lesson 20', {exact: true}).waitFor();
    const {y} = await middleOf(app.getByText('Lesson 9', {exact: true}));
    assert.ok(y <= row.y - 200, `the row went from ${row.y} to ${y}`);
  },
);

journey('a row and the button in it do different things', abroad, async ({page}) => {
  await openGallery(page, 'People');
  await page.getByRole('button', {name: 'Book', exact: true}).click();
  await page.getByText('Book', {exact: true}).nth(1).waitFor();
  assert.equal(await page.getByText('Emma', {exact: true}).count(), 2);
  await page.getByRole('button', {name: 'Emma'}).click();
  await page.getByText('Emma', {exact: true}).nth(2).waitFor();
});

journey(
  'the card with the mascot answers only once, also after a double tap, and when it has closed',
  abroad,
  async ({page, phone}) => {
    await openGallery(page, 'Messages');
    const card = page.getByRole('alertdialog');
    const open = () => page.getByRole('button', {name: 'One button'}).last().click();
    await open();
    await card.getByRole('button', {name: 'Enter Classroom'}).dblclick();
    await card.waitFor({state: 'detached'});
    await page.getByText('Enter Classroom', {exact: true}).waitFor();
    await open();
    await card.getByRole('button', {name: 'Close'}).waitFor();
    await phone.back();
    await card.waitFor({state: 'detached'});
    await page.getByText('Close', {exact: true}).waitFor();
  },
);
