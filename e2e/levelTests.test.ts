import assert from 'node:assert/strict';
import {SERIES} from '../sandbox/school/subjects.ts';
import {CHILD_IDS} from '../sandbox/seed.ts';
import {abroad, button, enterAbroad} from './family.ts';
import {journey} from './journey.ts';

journey(
  'a failed test at the end of a level leads to the lessons to learn again, and can be repeated',
  abroad,
  async ({page, phone, sandbox}) => {
    await enterAbroad(page);
    await phone.open('CourseListPage', {courseId: 2, seriesId: SERIES.general});
    const firstToLearnAgain = page.getByText('Who can help?');
    const openResult = async () => {
      await firstToLearnAgain.waitFor();
      await page.mouse.move(200, 500);
      await page.mouse.wheel(0, 10_000);
      await button(page, 'Final Test').click();
      await page.getByText('Failed in this quiz.').first().waitFor();
    };
    await openResult();
    await button(page, 'Review Before Moving on').click();
    await page.getByText('Failed in this quiz.').first().waitFor({state: 'detached'});
    await page.waitForFunction(
      text => {
        const row = [...document.querySelectorAll('div')].findLast(({textContent}) => textContent === text);
        const {top = 0} = row?.getBoundingClientRect() ?? {};
        return top > 0 && top < 300;
      },
      await firstToLearnAgain.innerText(),
    );

    await openResult();
    const result = () => sandbox.world.school.courseTests.summary(CHILD_IDS.maya, 2).testDetails.length;
    await button(page, 'Retest').click();
    await button(page, 'Cancel').click();
    await page.getByRole('dialog').waitFor({state: 'detached'});
    assert.ok(result() > 0);
    sandbox.fail('/s/progress/courses/2/courseTests/reset', {status: 500, body: {}});
    await button(page, 'Retest').click();
    await button(page, 'Re-test').click();
    await page.getByText('Failed to reset').waitFor();
    assert.ok(result() > 0);
    await button(page, 'Retest').click();
    await button(page, 'Re-test').click();
    // The stale result is no longer on the way back.
    await page.getByText('Failed in this quiz.').first().waitFor({state: 'detached'});
    assert.equal(result(), 0);
    await page.getByRole('dialog').waitFor({state: 'detached'});
    await page.getByRole('button', {name: 'Listening'}).waitFor();
    await button(page, 'Back').last().click();
    await firstToLearnAgain.waitFor();
  },
);

journey(
  'the result of a unit’s test is shown once it is known, and leads to the lessons to practise',
  abroad,
  async ({page, phone, sandbox}) => {
    await enterAbroad(page);
    const testSummary = {overall: 68, listening: 82, grammar: 54};
    sandbox.world.school.progress.change(CHILD_IDS.maya, 2004, {testProgress: 100, testSummary});
    sandbox.fail('/s/progress/courses/2/lessons/2004', {status: 500, body: {}});
    await phone.open('UnitTestResultPage', {courseId: 2, lessonId: 2004});
    await page.getByText('Network error').waitFor();
    assert.equal(await button(page, 'Retest').count(), 0);
    await page.getByText('Network error').click();
    await page.getByText('68%').waitFor();
    await button(page, 'Retest').waitFor();
    await button(page, 'Lesson 2').dblclick();
    await page.getByText('Who can help?').first().waitFor();
    await phone.back();
    await page.getByText('68%').waitFor();
  },
);
