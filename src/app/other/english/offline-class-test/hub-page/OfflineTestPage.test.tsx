import {act, fireEvent, render, screen, within} from '@testing-library/react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {Toast} from '@/app/components/kit/toast/Toast';
import {TestQuestionType, TestType} from '@/constants/tests';
import {chain} from '@/localization/catalogue';
import {OfflineTestPage} from './OfflineTestPage';

const mockPush = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({
  usePageNavigation: () => ({push: mockPush, setOptions: () => undefined}),
}));

test('homework that a child has handed in is marked as done among the parts of its practice, and opens again', async () => {
  signIn();
  serve({
    'GET /s/user': {id: 1},
    'GET /courses/lessons/5/tests': {tests: []},
    // The service sends the homework only if it is asked to.
    'GET /s/progress/courses/2/lessons/5': ({query}) => ({
      lessonId: 5,
      homework: query.withHomework ? {homeworkVoice: 'song.mp3'} : undefined,
    }),
  });
  await act(
    async () => void render(<OfflineTestPage courseId={2} lessonId={5} classId={8} testType={TestType.Normal} />),
  );
  const homework = await screen.findByRole('button', {name: /打卡/});
  expect(within(homework).queryAllByRole('img', {name: chain.lessonStatus.done})).toHaveLength(1);
  fireEvent.click(homework);
  const [[page, params]] = mockPush.mock.calls as [[string, object]];
  expect([page, params]).toEqual(['OfflineHomeworkPage', expect.objectContaining({lessonId: 5, classId: 8})]);
});

test('a child that presses a part that isn’t open is told why', async () => {
  signIn();
  const reading = {
    id: 7,
    category: 'reading',
    tests: [{id: 70, type: TestQuestionType.Recognition, statement: 'boat'}],
  };
  serve({
    'GET /s/user': {id: 1},
    'GET /courses/lessons/6/tests': {tests: [reading]},
    'GET /s/progress/courses/2/lessons/6': {lessonId: 6},
    'GET /s/progress/books': [],
  });
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  mockPush.mockClear();
  await act(
    async () => void render(<OfflineTestPage courseId={2} lessonId={6} bookId={9} testType={TestType.Normal} />),
  );
  // The lesson has no exercises yet, and the child has not read the book that comes before the dubbing.
  fireEvent.click(await screen.findByRole('button', {name: /练一练/}));
  fireEvent.click(screen.getByRole('button', {name: /配音/}));
  expect(toast.mock.calls).toEqual([[chain.course.comeSoon], [expect.stringContaining('解锁')]]);
  expect(mockPush).not.toHaveBeenCalled();
});
