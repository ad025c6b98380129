import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import * as classroom from '@/app/components/classes/classroom/enterClassroom';
import * as videos from '@/app/components/lessons/video-lessons/playVideos';
import {BookVideoLessons} from './BookVideoLessons';

const mockPush = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({push: mockPush})}));

/** The service's course of videos for starters, and its numbers for the teacher of a recorded class. */
const STARTER_VIDEOS = 169;
const [FOREIGN, CHINESE] = [0, 1];
const [AFTER_CLASS, BEFORE_CLASS] = [0, 1];

test('a child watches the class of a lesson with either teacher, or its video, and does the exercises', async () => {
  const seen: unknown[] = [];
  mockPush.mockImplementation((page, {lessonId, testType}) => seen.push([page, lessonId, testType]));
  jest
    .spyOn(classroom, 'enterClassroom')
    .mockImplementation(async ({lessonId, isCNTeacher}) => void seen.push(['class', lessonId, isCNTeacher]));
  jest.spyOn(videos, 'playVideos').mockImplementation((_, {videoUri}) => void seen.push(['video', videoUri]) as never);
  const chapters = [
    {
      id: 1,
      lessons: [
        {id: 5, name: '1', bonusScene: ['/pond.mp4']},
        {id: 6, name: '2', review: true},
      ],
    },
  ];
  serve({
    'GET /progress/courses/*': [],
    'GET /courses/2': {id: 2, seriesId: 1, level: 2, chapters},
    [`GET /courses/${STARTER_VIDEOS}`]: {id: STARTER_VIDEOS, seriesId: 22, level: 1, chapters},
  });
  const pressAll = async (courseId: number, name: string) => {
    const {unmount} = render(<BookVideoLessons courseId={courseId} />);
    await screen.findByText(name);
    screen.getAllByRole('button').forEach(button => fireEvent.click(button));
    unmount();
    return seen.splice(0);
  };
  expect(await pressAll(2, 'Lesson 1')).toEqual([
    ['class', 5, FOREIGN],
    ['class', 5, CHINESE],
    ['TestPage', 5, BEFORE_CLASS],
    ['TestPage', 5, AFTER_CLASS],
    // The lesson that closes a unit has nothing to prepare.
    ['class', 6, FOREIGN],
    ['class', 6, CHINESE],
    ['TestPage', 6, AFTER_CLASS],
  ]);
  expect(await pressAll(STARTER_VIDEOS, '1. Lesson 1')).toEqual([
    ['video', '/pond.mp4'],
    ['StarterTestPage', 5, undefined],
  ]);
});
