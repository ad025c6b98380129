import {serve} from '@test/serve';
import {chain} from '@/localization/catalogue';
import {userCourseListModel} from '@/models/course/userCourseListModel';
import {Alert} from '../../kit/alert/Alert';
import {ScheduleActionSheet} from '../../schedule-action-sheet/ScheduleActionSheet';
import {bookLesson} from './bookLesson';

test.each([
  ['can be booked', 1, 1],
  ['that is closed to the child can’t, and the parent reads why', 2, 0],
  ['that the child doesn’t learn can’t either', 3, 0],
])('a lesson of a course %s', async (_, courseId, sheets) => {
  const sheet = jest.spyOn(ScheduleActionSheet, 'show').mockReset().mockResolvedValue();
  const alert = jest.spyOn(Alert, 'show').mockReset().mockImplementation();
  serve({
    'GET /progress/courses': [
      {id: 1, enabled: true},
      {id: 2, enabled: false},
    ],
  });
  await userCourseListModel.getCourseList(false);
  bookLesson({lessonId: 5, courseId});
  expect(sheet).toHaveBeenCalledTimes(sheets);
  expect(alert.mock.calls.map(([{content}]) => content)).toEqual(sheets ? [] : [chain.appointment.notStudyingCourse]);
});
