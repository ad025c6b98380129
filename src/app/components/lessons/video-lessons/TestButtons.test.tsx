import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {chain} from '@/localization/catalogue';
import {userCourseModel} from '@/models/course/userCourseModel';
import {TestResultSheet} from '../../tests/TestResultSheet';
import {StarterTestButton, TestButton} from './TestButtons';

const mockPush = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({push: mockPush})}));

const [PREPARED, PRACTISED, STARTER, MISSED] = [1, 2, 3, 4];
const testSummary = {words: 90};

test.each([
  ['the exercises before a class', 'preview', PREPARED, true],
  ['those after it', 'review', PREPARED, false],
  ['those after a class that was practised', 'review', PRACTISED, true],
  ['those before it, which were left out', 'preview', PRACTISED, false],
  ['the test of a starter lesson, with three quarters right', 'starter', STARTER, true],
  ['one with less', 'starter', MISSED, false],
])('a child sees whether %s are done, and gets their result only then', async (_, kind, lessonId, isDone) => {
  serve({
    'GET /s/progress/courses/*': [
      {lessonId: PREPARED, preTestProgress: 100},
      {lessonId: PRACTISED, testProgress: 100, testSummary},
      {lessonId: STARTER, testProgress: 75, testSummary},
      {lessonId: MISSED, testProgress: 74, testSummary},
    ],
  });
  await userCourseModel.course(7);
  mockPush.mockReset();
  const showResult = jest.spyOn(TestResultSheet, 'show').mockReset().mockImplementation();
  const lesson = {courseId: 7, lessonId};
  render(kind === 'starter' ? <StarterTestButton {...lesson} /> : <TestButton kind={kind as 'review'} {...lesson} />);
  const button = screen.getByRole('button');
  expect(button.getAttribute('aria-label')?.includes(chain.lessonStatus.done)).toBe(isDone);
  fireEvent.click(button);
  // A starter's test shows its result itself.
  const hasResult = isDone && kind !== 'starter';
  expect([mockPush, showResult].map(({mock}) => mock.calls.length)).toEqual(hasResult ? [0, 1] : [1, 0]);
});
