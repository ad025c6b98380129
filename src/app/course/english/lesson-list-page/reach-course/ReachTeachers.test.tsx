import {act, fireEvent, render, screen} from '@testing-library/react';
import {offline, serve} from '@test/serve';
import {Alert} from '@/app/components/kit/alert/Alert';
import {Toast} from '@/app/components/kit/toast/Toast';
import {ScheduleActionSheet} from '@/app/components/schedule-action-sheet/ScheduleActionSheet';
import * as navigation from '@/app/navigation/navigate';
import {chain} from '@/localization/catalogue';
import {userCourseListModel} from '@/models/course/userCourseListModel';
import {ReachTeachers} from './ReachTeachers';

/** The service's status of a finished lesson, and its ids for classes of one child and for the school in China. */
const [DONE, ONE_TO_ONE, CHINA] = ['done', 20, 4];
const unit = (id: number, ...lessons: number[]) => ({
  id,
  name: `Unit ${id}`,
  lessons: lessons.map(lesson => ({id: lesson, name: `Lesson ${lesson}`, published: true})),
});
const course = {id: 301, name: 'Reach', seriesId: 7, level: 1, chapters: [unit(10, 11, 12), unit(20, 21)]} as never;
const recommendationTeachersV2 = ['Ann', 'Bea'].map((nickname, id) => ({teacherId: id, teacher: {id, nickname}}));

const {notFinishedPreUnit, notStudyingCourse, unitNoLessonToAppointment} = chain.appointment;
const isOver = (...lessons: number[]) => lessons.map(lessonId => ({lessonId, status: DONE}));

test.each([
  ['the next lesson of the unit', {}, {books: 11}],
  ['the lesson after the one that was booked on another phone meanwhile', {booked: [11]}, {books: 12}],
  ['the first lesson of the unit that follows', {unitIndex: 1, progress: isOver(11, 12)}, {books: 21}],
  ['nothing in a unit that comes too early', {unitIndex: 1}, {says: notFinishedPreUnit}],
  ['nothing in a unit that is over', {progress: isOver(11, 12)}, {says: unitNoLessonToAppointment}],
  ['nothing in a course that the child doesn’t learn', {enabled: false}, {says: notStudyingCourse}],
  ['nothing while the child’s progress is unknown', {progress: offline}, {says: chain.common.netError}],
])('a parent who chooses a teacher books %s', async (_, facts, expected) => {
  const {unitIndex = 0, progress = [], booked = [], enabled = true} = facts as Partial<Record<string, never>>;
  const incomingAppointments = (booked as number[]).map(id => ({id, beginAt: 0, lesson: {id}}));
  serve({
    'GET /s/progress/courses': [{id: 301, enabled}],
    'GET /s/progress/courses/301': progress,
    'GET /s/graphql': {data: {incomingAppointments, recommendationTeachersV2}},
  });
  const sheet = jest.spyOn(ScheduleActionSheet, 'show').mockClear().mockResolvedValue();
  const alert = jest.spyOn(Alert, 'show').mockClear().mockImplementation();
  const toast = jest.spyOn(Toast, 'show').mockClear().mockImplementation();
  await userCourseListModel.getCourseList(false);
  const chapterId = [10, 20][unitIndex]!;
  render(<ReachTeachers course={course} unitIndex={unitIndex} chapterId={chapterId} changeUnit={() => undefined} />);
  const [, second] = await screen.findAllByText(chain.lessonStatus.book);
  await act(async () => fireEvent.click(second!));

  const [opened] = sheet.mock.lastCall ?? [];
  const says = alert.mock.lastCall?.[0].content ?? toast.mock.lastCall?.[0];
  expect({books: opened?.lessonId, says}).toEqual({books: undefined, says: undefined, ...expected});
  if (opened)
    expect(opened).toMatchObject({
      courseId: 301,
      teacher: {nickname: 'Bea'},
      roomTypeId: ONE_TO_ONE,
      businessEntityId: CHINA,
    });

  const open = jest.spyOn(navigation, 'navigate').mockClear().mockResolvedValue();
  fireEvent.click(screen.getByText('Bea'));
  expect(open.mock.calls).toEqual([['TeacherDetailPage', {teacherId: 1}]]);
});
