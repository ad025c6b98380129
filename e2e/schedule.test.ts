import assert from 'node:assert/strict';
import {abroad, button, chooseChild, signIn} from './family.ts';
import {journey} from './journey.ts';

const CHILD = 10011;

journey('a class opens while a parent looks at the schedule and cancels another', abroad, async ({page, sandbox}) => {
  const {bookings} = sandbox.world.school;
  await signIn(page);
  await chooseChild(page, '서연');
  await page.getByRole('tab', {name: 'Classes'}).click();
  await button(page, 'Schedule').click();
  await page.getByRole('heading', {name: 'Today'}).waitFor();
  const [next, later] = bookings.incoming(CHILD);
  const enter = button(page, 'Enter');

  await button(page, 'More').nth(1).dblclick();
  await button(page, 'Cancel').click();
  // It comes with the list that is read after the cancellation.
  next!.slot.beginAt = Math.floor(Date.now() / 1000) + 610;
  await page.getByRole('alertdialog').getByText('Confirm', {exact: true}).click();
  await page.getByRole('heading', {name: 'Tomorrow'}).waitFor({state: 'detached'});
  assert.ok(!bookings.incoming(CHILD).includes(later!));
  assert.equal(await enter.count(), 0);

  await enter.click();
  await page.getByRole('main', {name: next!.slot.lesson.nameEn}).waitFor();
  await button(page, 'Leave the classroom').click();
  await page.getByRole('heading', {name: 'Today'}).waitFor();
  assert.deepEqual(sandbox.refusals, []);
});
