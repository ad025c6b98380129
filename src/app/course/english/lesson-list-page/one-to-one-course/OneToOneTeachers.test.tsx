import {fireEvent, render, screen} from '@testing-library/react';
import {offline, serve} from '@test/serve';
import {Alert} from '@/app/components/kit/alert/Alert';
import {ScheduleActionSheet} from '@/app/components/schedule-action-sheet/ScheduleActionSheet';
import * as navigation from '@/app/navigation/navigate';
import {chain} from '@/localization/catalogue';
import {userCourseListModel} from '@/models/course/userCourseListModel';
import {OneToOneTeachers} from './OneToOneTeachers';

/** The service's ids for classes of one child, and for lessons whose teacher the family chooses. */
const [ONE_TO_ONE, OWN_TEACHER] = [20, 39];
const course = {id: 3, name: 'Level 3', seriesId: 1, level: 3} as never;
const lesson = {id: 3011, name: 'At the table', chapterId: 30, chapterIndex: 1} as never;
const recommendationTeachersV2 = ['Ann', 'Bea'].map((nickname, id) => ({teacherId: id, teacher: {id, nickname}}));

test('a parent books the lesson in sight with the chosen teacher, at the chosen times', async () => {
  const [from, to] = [1_772_600_400, 1_772_604_000];
  let enabled = false;
  const exchange = serve({
    'GET /s/progress/courses': () => [{id: 3, enabled}],
    'GET /s/graphql': {data: {recommendationTeachersV2}},
  });
  const sheet = jest.spyOn(ScheduleActionSheet, 'show').mockResolvedValue();
  const alert = jest.spyOn(Alert, 'show').mockImplementation();
  render(<OneToOneTeachers course={course} lesson={lesson} dateRanges={[from, to]} empty={<br />} />);
  const [first, second] = await screen.findAllByText(chain.lessonStatus.book);
  const asked: unknown = JSON.parse(String(exchange.mock.lastCall![0].query.variables));
  expect(asked).toMatchObject({lessonId: 3011, businessEntityId: OWN_TEACHER, dateRanges: `${from},${to}`});

  await userCourseListModel.getCourseList(false);
  fireEvent.click(first!);
  expect([sheet.mock.calls, alert.mock.calls]).toEqual([[], [[expect.anything()]]]);

  enabled = true;
  await userCourseListModel.getCourseList(false);
  fireEvent.click(second!);
  expect(sheet.mock.lastCall![0]).toMatchObject({
    lessonId: 3011,
    courseId: 3,
    teacher: {nickname: 'Bea'},
    roomTypeId: ONE_TO_ONE,
    businessEntityId: OWN_TEACHER,
    dateRanges: [from, to],
  });

  // A parent who first wants to know more about a teacher can still book there.
  const open = jest.spyOn(navigation, 'navigate').mockResolvedValue();
  fireEvent.click(screen.getByText('Ann'));
  const appointmentData = expect.objectContaining({lessonId: 3011, teacher: {id: 0, nickname: 'Ann'}}) as object;
  expect(open.mock.calls).toEqual([['TeacherDetailPage', {teacherId: 0, isEnableCourse: true, appointmentData}]]);
});

test('if the teachers can’t be loaded, a parent can try again', async () => {
  let answer: object = offline;
  serve({'GET /s/graphql': () => answer});
  render(<OneToOneTeachers course={course} lesson={lesson} dateRanges={[]} empty={<br />} />);
  const again = await screen.findByText(chain.common.netError);
  answer = {data: {recommendationTeachersV2}};
  fireEvent.click(again);
  await screen.findByText('Ann');
});
