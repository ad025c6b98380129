import {act, fireEvent, render, screen} from '@testing-library/react';
import {offline, serve} from '@test/serve';
import * as navigation from '@/app/navigation/navigate';
import {TestType} from '@/constants/tests';
import {chain} from '@/localization/catalogue';
import {resetStore} from '@/models/core/Model';
import {OverlayHost} from '../kit/overlay/overlays';
import {TestResultSheet, type TestResultProps} from './TestResultSheet';

const {Preview, UnitReview, Normal} = TestType;
const {redoPreview, redoUnitPreview, redoHomework} = chain.testResult;
const lesson = {courseId: 2, lessonId: 2004};
const result = {
  lessonId: 2004,
  preTestSummary: {overall: 59.9},
  reviewTestSummary: {overall: 80},
  testSummary: {overall: 70},
};

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
async function open(props: TestResultProps) {
  render(<OverlayHost />);
  act(() => TestResultSheet.show(props));
  await pass(1000);
}
async function press(name: string) {
  fireEvent.click(screen.getByText(name));
  await pass(1000);
}

beforeEach(() => {
  jest.useFakeTimers();
  resetStore();
  jest.spyOn(console, 'log').mockImplementation();
});
afterEach(() => jest.useRealTimers());

test.each([
  ['the exercises before a class', Preview, ['59%'], redoPreview],
  ['the review of a unit', UnitReview, ['80%'], redoUnitPreview],
  ['the homework', Normal, ['70%'], redoHomework],
])('a child sees how well it did %s, and can do them again', async (_, testType, accuracy, again) => {
  const navigate = jest.spyOn(navigation, 'navigate').mockClear().mockResolvedValue();
  const answers = [offline, result];
  serve({'GET /courses/2/lessons/2004': () => answers.shift()});
  await open({...lesson, testType, lessonName: 'At the pond', courseName: 'Level 1'});
  for (const name of ['At the pond', 'Level 1']) screen.getByText(name);
  await press(chain.common.netError);
  expect(screen.queryAllByText(/^\d+%$/).map(({textContent}) => textContent)).toEqual(accuracy);
  await press(again);
  expect(navigate.mock.calls).toEqual([['TestPage', expect.objectContaining({...lesson, testType})]]);
  expect(screen.queryByRole('dialog')).toBeNull();
});

test('a result that is still on its way is no error', async () => {
  serve({'GET /courses/2/lessons/2004': () => new Promise(() => undefined)});
  await open({...lesson, testType: Preview});
  expect(screen.queryByText(chain.common.netError)).toBeNull();
  act(TestResultSheet.remove);
});

test.each([
  ['again', redoPreview, [Preview, true, false]],
  ['with its solutions', '查看解析', [Preview, false, true]],
])('an exercise of the classroom opens %s', async (_, button, how) => {
  const dealCocosTest = jest.fn();
  await open({chapter: {id: 3, overall: 100}, testType: Preview, isCocosTest: true, dealCocosTest});
  screen.getByText('100%');
  await press(button);
  expect(dealCocosTest.mock.calls).toEqual([how]);
  expect(screen.queryByRole('dialog')).toBeNull();
});
