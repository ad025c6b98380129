import {fireEvent, render, screen} from '@testing-library/react';
import {Toast} from '@/app/components/kit/toast/Toast';
import * as navigation from '@/app/navigation/navigate';
import {chain} from '@/localization/catalogue';
import {ClassLessonCard} from './ClassLessonCard';

/** The types of the exercises before and after a class, as links of the service name them too. */
const [PREVIEW, REVIEW] = [1, 0];
const video = {name: 'At the pond', uri: '/pond.mp4'};
const book = {id: 7, name: 'The pond'};

test.each([
  ['a video and a book', {logoAI: video, books: [book]}, [PREVIEW, REVIEW]],
  ['a book alone', {books: [book]}, [REVIEW]],
  ['the review of its unit', {review: true}, [REVIEW]],
  ['no exercises', {}, []],
])('at home, a child practises what its lesson at school has: %s', (_, lesson, exercises) => {
  jest.spyOn(Toast, 'show').mockImplementation();
  const open = jest.spyOn(navigation, 'navigate').mockClear().mockResolvedValue();
  render(<ClassLessonCard courseId={882} classId={9002} lesson={{id: 5, name: '3', ...lesson}} />);
  screen.getAllByRole('button').forEach(button => fireEvent.click(button));
  expect(open.mock.calls).toEqual(
    exercises.map(testType => ['OfflineTestPage', expect.objectContaining({classId: 9002, lessonId: 5, testType})]),
  );
});

/** The service's statuses of a class that has a time, and of one that is over. */
const [APPOINTED, FINISHED] = [1, 3];
const {booked, done} = chain.lessonStatus;

test.each([
  ['that has no time yet', undefined, []],
  ['that has a time', APPOINTED, [booked]],
  ['that is over', FINISHED, [done]],
])('the card of a lesson at school says how far a class is %s', (_, scheduleStatus, words) => {
  const taught = scheduleStatus && {lessonId: 5, courseId: 882, beginAt: 1_772_600_400, scheduleStatus};
  render(<ClassLessonCard courseId={882} classId={9002} lesson={{id: 5, name: '3'}} taught={taught || undefined} />);
  expect([booked, done].filter(word => screen.queryByText(word))).toEqual(words);
  expect(screen.queryAllByText(/^\d\d-\d\d \d\d:\d\d/)).toHaveLength(scheduleStatus === APPOINTED ? 1 : 0);
});
