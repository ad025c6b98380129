import {act, fireEvent, render, screen} from '@testing-library/react';
import {TestType} from '@/constants/tests';
import {EVENT_EXIT_CLASSROOM, EVENT_START_CLASSROOM} from '@/constants/events';
import {classroomModel} from '@/models/classroom/classroomModel';
import {emitEvent} from '@/utils/events';
import {iconLabel} from '../../kit/icon/iconLabels';
import {OverlayFrame} from '../../kit/overlay/OverlayFrame';
import {mountOverlay, OverlayHost} from '../../kit/overlay/overlays';
import {TestResultSection} from './TestResultSection';

const mockGoBack = jest.fn();
const mockReplace = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({
  usePageNavigation: () => ({goBack: mockGoBack, replace: mockReplace}),
}));
jest.mock('../../sounds/school-test-sounds/sounds', () => ({completeWinSound: () => () => undefined}));

beforeEach(() => {
  jest.useFakeTimers();
  mockGoBack.mockClear();
});
afterEach(() => jest.useRealTimers());

const show = () => render(<TestResultSection courseId={1} lessonId={2} category="video" testType={TestType.Preview} />);
const pass = () => act(() => jest.advanceTimersByTimeAsync(10_000));
const takeClass = async () => {
  act(() => emitEvent(EVENT_START_CLASSROOM));
  await pass();
  act(() => emitEvent(EVENT_EXIT_CLASSROOM));
};

test.each<[string, number, () => Promise<void>]>([
  ['goes on by itself', 1, async () => void show()],
  [
    'goes on after a question',
    1,
    async () => {
      render(<OverlayHost />);
      show();
      const question = await act(async () => mountOverlay(<OverlayFrame name="question">{null}</OverlayFrame>));
      await pass();
      expect(mockGoBack).not.toHaveBeenCalled();
      act(() => question.destroy());
    },
  ],
  [
    'waits for a press after a class',
    0,
    async () => {
      show();
      await takeClass();
    },
  ],
  [
    'waits for a press when it was saved during the class',
    0,
    async () => {
      classroomModel.enter(true);
      show();
      await pass();
      classroomModel.enter(false);
    },
  ],
])('a finished part %s', async (_, times, live) => {
  await live();
  await pass();
  expect(mockGoBack).toHaveBeenCalledTimes(times);
});

test('the back key leaves as the close button does, and closes no other page', async () => {
  show();
  act(() => void window.dispatchEvent(new CustomEvent('phone:back')));
  expect(mockGoBack).toHaveBeenCalledTimes(1);
  await pass();
  expect(mockGoBack).toHaveBeenCalledTimes(1);
});

test('a child can do the same part again', () => {
  show();
  fireEvent.click(screen.getByRole('button', {name: iconLabel('again')}));
  expect(mockReplace.mock.calls).toEqual([['OfflineTestTranslatePage', expect.objectContaining({category: 'video'})]]);
});
