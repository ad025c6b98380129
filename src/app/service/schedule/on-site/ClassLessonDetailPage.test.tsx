import {act, fireEvent, render, screen} from '@testing-library/react';
import {reply, serve} from '@test/serve';
import {CLOCK_IN_FINISHED} from '@/constants/events';
import {chain} from '@/localization/catalogue';
import {emitEvent} from '@/utils/events';
import {ClassLessonDetailPage} from './ClassLessonDetailPage';

const mockNavigate = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({navigate: mockNavigate})}));

const place = {courseId: 6, lessonId: 5};

test.each([
  ['and its homework', [{id: 1}], 2],
  ['without homework', [], 1],
  ['even if its homework can’t be loaded', reply(500), 1],
])('a child practises a lesson that it learns at a school, %s', async (_, homework, ways) => {
  jest.spyOn(console, 'log').mockImplementation();
  mockNavigate.mockClear();
  const progress = {lessonId: 5, testProgress: 0};
  serve({
    'GET /courses/lessons/5': {id: 5, name: '12', story: 'Ask the way', chapter: {course: {id: 6}}},
    'GET /lessons/5/homework': homework,
    'GET /progress/courses/6/lessons/5': () => ({...progress}),
  });
  render(<ClassLessonDetailPage lessonId={5} classId={3} />);
  await screen.findByText('Ask the way');
  screen.getByText('Lesson 12');
  const exercise = (isDone: boolean) =>
    screen.getByRole('button', {name: new RegExp(`^${chain.common.forExercise}${isDone ? '.+' : ''}$`)});
  fireEvent.click(exercise(false));
  if (ways > 1) fireEvent.click(screen.getByRole('button', {name: '去完成'}));
  const opened = [
    ['TestPage', place],
    ['OfflineHomeworkPage', {...place, classId: 3, isEasterEgg: true}],
  ];
  expect(mockNavigate.mock.calls).toEqual(opened.slice(0, ways));
  expect(screen.queryAllByRole('button', {name: '去完成'})).toHaveLength(ways - 1);

  progress.testProgress = 100;
  await act(async () => emitEvent(CLOCK_IN_FINISHED));
  exercise(true);
});
