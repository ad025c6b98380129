import {BUSINESS_ENTITY_IDS} from '@/constants/businessEntities';
import * as transport from '../core/transport';
import {ScheduleStatus} from './scheduleRecords';
import {teacherScheduleModel} from './teacherScheduleModel';

test('times that the service sends as texts become numbers', async () => {
  const slots = [{beginAt: '1800000000', status: ScheduleStatus.unFulled}];
  const body = {data: {recommendationTeacherSlotsV2: slots}};
  jest.spyOn(transport, 'exchange').mockResolvedValue({kind: 'reply', status: 200, body});
  await teacherScheduleModel.fetchTeacherSchedule(502, 2011, 0, BUSINESS_ENTITY_IDS.t_arvo_hongkong);
  expect(teacherScheduleModel.state).toEqual([{beginAt: 1_800_000_000, status: ScheduleStatus.unFulled}]);
});
