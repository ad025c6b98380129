import * as transport from '../core/transport';
import {teacherScheduleModel} from './teacherScheduleModel';

test('a teacher whose times come as texts is booked by numbers all the same', async () => {
  const slots = [{beginAt: '1800000000', status: 1}];
  const body = {data: {recommendationTeacherSlotsV2: slots}};
  jest.spyOn(transport, 'exchange').mockResolvedValue({kind: 'reply', status: 200, body});
  await teacherScheduleModel.fetchTeacherSchedule(502, 2011, 0, 39);
  expect(teacherScheduleModel.state).toEqual([{beginAt: 1_800_000_000, status: 1}]);
});
