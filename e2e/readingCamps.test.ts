import assert from 'node:assert/strict';
import {CHILD_IDS, SIGN_INS} from '../sandbox/seed.ts';
import {abroad, button, enterAbroad, enterChina} from './family.ts';
import {LESSON_LISTS} from './ids.ts';
import {journey} from './journey.ts';

journey('a child who tries the picture books enters the class that runs now', abroad, async tools => {
  const {page, sandbox, phone} = tools;
  await enterAbroad(page, 'Lucas');
  await phone.open('LessonListPage', LESSON_LISTS.pictureBooks);
  await page.getByText('VIP expires in 3 days').waitFor();
  await page.getByText('Daily Recommendation').waitFor();

  await button(page, 'Enter').click();
  await page.getByRole('checkbox', {name: 'Turn off reminder'}).click();
  await button(page, 'Enter Classroom').dblclick();
  await button(page, 'Leave the classroom').click();
  const taken = () => sandbox.world.school.bookings.incoming(CHILD_IDS.lucas).map(({slot}) => slot.lesson.id);
  assert.deepEqual(taken(), [302001]);

  // The class still runs: the child is called back to it, and takes no second one.
  await button(page, 'Enter Classroom').click();
  await button(page, 'Leave the classroom').click();
  await button(page, 'Leave the classroom').waitFor({state: 'detached'});
  assert.deepEqual(taken(), [302001]);

  await button(page, 'Final Test').click();
  await page.getByText(/at least 80 picture books/).waitFor();
  await button(page, 'Confirm').click();
  assert.deepEqual(sandbox.refusals, []);
});

journey('daily phonics shows its lessons page by page, and what the child has taken', {}, async tools => {
  const {page, sandbox, phone} = tools;
  await enterChina(page);
  const {progress} = sandbox.world.school;
  progress.change(CHILD_IDS.mandy, 451001, {status: 'done'});
  await phone.open('LessonListPage', LESSON_LISTS.phonicsDaily);
  await page.getByText('每日推荐').waitFor();
  await page.getByText('已完成').waitFor();
  await page.mouse.move(200, 500);
  while (!(await page.getByText('没有更多了').isVisible())) await page.mouse.wheel(0, 2000);

  // Another camp was opened above, as by a tapped message.
  await phone.open('TrainingCampActivePage', LESSON_LISTS.pictureBooks);
  await page.getByText('在学课程').waitFor();
  await page.getByRole('button', {name: /Where is my sock/}).waitFor();
  await phone.back();
  await page.getByRole('button', {name: /^T-t-t, taps the tap/}).waitFor();
  assert.deepEqual(sandbox.refusals, []);
});

journey(
  'a beginner gets a level in picture books, sees them locked, and its books of school ticked',
  {},
  async tools => {
    const {page, sandbox, phone} = tools;
    await enterChina(page, SIGN_INS.china, 'Leo');
    await phone.open('TrainingCampActivePage', LESSON_LISTS.pictureBooks);
    await page.getByText('在学课程：英语绘本 1 级').waitFor();
    await page.getByRole('button', {name: /Where is my sock/}).click();
    await page.getByText('VIP已过期，请续费').waitFor();

    sandbox.answer('/s/progress/books', [{bookId: 313002}]);
    await phone.open('HomeActivityReadBookPage');
    await page.getByRole('img', {name: '已完成'}).waitFor();
    assert.deepEqual(sandbox.refusals, []);
  },
);
