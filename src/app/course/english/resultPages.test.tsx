import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {Alert} from '@/app/components/kit/alert/Alert';
import {TestType} from '@/constants/tests';
import {chain} from '@/localization/catalogue';
import {userLessonModel} from '@/models/lesson/userLessonModel';
import {userModel} from '@/models/user/userModel';
import {ClassGradeTestResultPage} from './class-grade-test-result-page/ClassGradeTestResultPage';
import {GradeTestResultPage} from './grade-test-result-page/GradeTestResultPage';
import {UnitTestResultPage} from './unit-test-result-page/UnitTestResultPage';
import {UpgradeTestResultPage} from './upgrade-result-page/UpgradeTestResultPage';

const mockNavigate = jest.fn();
const mockReplace = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({
  usePageNavigation: () => ({navigate: mockNavigate, replace: mockReplace}),
}));

const {review, retest, resetTestSure, startNextLevel, evaluationBad} = chain.testResult;
const {Unit, Upgrade, Grade} = TestType;
/** The service's id of the general English courses. */
const GENERAL = 1;
const levels = [2, 3].map(level => ({id: level, name: `L${level}`, seriesId: GENERAL, level, published: true}));

async function serveResult(hasPassed: boolean) {
  const summary = {overall: hasPassed ? 95 : 10, listening: 50, lessons: [], testLessons: []};
  const exchange = serve({
    'GET /courses/*/courseTests/summary': {upgrade: hasPassed, summary},
    'GET /courses/*/courseTests/fluency': {fluency: 60},
    'GET /s/progress/courses/2/lessons/*': {lessonId: 2004, testSummary: summary},
    'GET /s/user': {id: 1, level: 3},
    'GET /courses': levels,
    'GET /courses/*': ({url}: {url: string}) => ({id: Number(url.split('/').at(-1)), name: 'English'}),
    'POST /courses/2/lessons/2004/retests': undefined,
    'POST /courses/*/courseTests/reset': undefined,
  });
  // The result of a unit is known before its page opens.
  await userLessonModel.getLesson(2, 2004);
  return exchange;
}

test.each([
  [
    'a unit',
    () => <UnitTestResultPage courseId={2} lessonId={2004} />,
    {courseId: 2, lessonId: 2004, testType: Unit},
    false,
  ],
  ['a level', () => <UpgradeTestResultPage courseId={2} />, {courseId: 2, testType: Upgrade}, true],
  ['a series', () => <GradeTestResultPage courseId={12} />, {courseId: 12, testType: Grade}, true],
  ['a class at school', () => <ClassGradeTestResultPage courseId={5} />, {courseId: 5, testType: Grade}, false],
])(
  'the result of %s can be looked through once it is passed, and before that be tried again',
  async (_, page, own, hasAdvice) => {
    const alert = jest.spyOn(Alert, 'show').mockClear().mockImplementation();
    mockNavigate.mockClear();
    mockReplace.mockClear();
    await serveResult(true);
    const {unmount} = render(page());
    fireEvent.click(await screen.findByText(review));
    expect(mockNavigate.mock.calls).toEqual([['TestPage', expect.objectContaining({...own, isReviewTest: true})]]);
    expect([screen.queryByText(retest), screen.queryByText(evaluationBad)]).toEqual([null, null]);
    unmount();

    const exchange = await serveResult(false);
    render(page());
    fireEvent.click(await screen.findByText(retest));
    expect(screen.queryByText(evaluationBad) !== null).toBe(hasAdvice);
    exchange.mockClear();
    const {buttons = []} = alert.mock.lastCall![0];
    await act(async () => buttons.find(({text}) => text === resetTestSure)!.onPress!());
    const [deleted] = exchange.mock.calls.filter(([{method}]) => method === 'POST').map(([{url}]) => url);
    const result = 'lessonId' in own ? 'courses/2/lessons/2004/retests' : `courses/${own.courseId}/courseTests/reset`;
    expect(deleted).toMatch(new RegExp(`/${result}$`));
    expect(mockReplace.mock.calls).toEqual([['TestPage', expect.objectContaining(own)]]);
  },
);

test.each([
  ['its own level goes on to the next one', 2, true],
  ['a lower level stays in its own', 3, false],
])('a child that has just passed the test of %s', async (_, lastUserLevel, goesOn) => {
  await serveResult(true);
  await userModel.getUserInfo();
  render(<UpgradeTestResultPage justFinished courseId={2} lastUserLevel={lastUserLevel} />);
  await screen.findByText(review);
  expect(screen.queryByText(startNextLevel) !== null).toBe(goesOn);
  screen.getByText('Level 2');
  screen.getByText('3');
});

test.each([true, false])('a family reads whether its child has passed the test of a level: %s', async hasPassed => {
  await serveResult(hasPassed);
  render(<UpgradeTestResultPage courseId={2} />);
  await screen.findByText(hasPassed ? review : retest);
  const {upgradeSuccess, evaluationGood, noUpgrade} = chain.testResult;
  // The next level is named only after a success.
  const isRead = [upgradeSuccess, evaluationGood, '3', noUpgrade].map(words => screen.queryAllByText(words).length > 0);
  expect(isRead).toEqual([hasPassed, hasPassed, hasPassed, !hasPassed]);
});
