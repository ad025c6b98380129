import {SERIES, SUBJECTS} from '../sandbox/school/subjects.ts';
import {CHILD_IDS, SIGN_INS} from '../sandbox/seed.ts';
import {abroad, button, enterAbroad, enterChina} from './family.ts';
import {journey} from './journey.ts';

const PAGE = 'PlacementResultPage';

journey(
  'a child too young for English goes back to the home tab; later its report leads to its lessons',
  abroad,
  async tools => {
    const {page, sandbox, phone} = tools;
    const maya = sandbox.world.accountOfChild(CHILD_IDS.maya).children[0]!;
    const english = maya.userApps[0]!;
    english.level = 0;
    await enterAbroad(page);
    await phone.open(PAGE, {success: true});
    await page.getByText('Thanks for Your Answers').waitFor();
    await page.getByText('Close', {exact: true}).click();
    await button(page, 'Level check').waitFor();

    english.level = 3;
    await phone.restart();
    await phone.open(PAGE, {success: true, levelType: 1, ageRange: {minAge: 7, maxAge: 9}});
    await page.getByText('Recommended for age 7 to 9').waitFor();
    await page.getByText('General English L3').waitFor();
    await page.getByText('Learn etiquettes of eating out').waitFor();
    // The cross leads on like the button does.
    await button(page, 'Close').click();
    await page.getByRole('heading', {name: 'General English'}).waitFor();
    await phone.back();
    await button(page, 'Level check').waitFor();
  },
);

journey('the button of a report leads to the lessons that the child was placed for', {}, async ({page, phone}) => {
  await enterChina(page, SIGN_INS.lists, 'Oscar');
  for (const [params, course, list] of [
    [{seriesId: SERIES.advancedOneToOne, isOneOnOne: true}, '英语基础课程 L2', '英语进阶课程（一对一）'],
    [{appId: SUBJECTS.thinking.appId}, '思维课程 Level 2', '思维课程'],
    [{appId: SUBJECTS.art.appId}, '美术课程 Level 2', '美术课程'],
  ] as const) {
    await phone.open(PAGE, {success: true, ...params});
    await page.getByText(course).waitFor();
    await button(page, '确定').click();
    await page.getByRole('heading', {name: list, exact: true}).waitFor();
    await phone.back();
  }
});
