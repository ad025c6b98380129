import * as transport from '../core/transport';
import {teacherModel} from './teacherModel';

const exchange = jest.spyOn(transport, 'exchange');
const answer = (data: unknown) => exchange.mockResolvedValue({kind: 'reply', status: 200, body: {data}});

test('a teacher is marked as followed until the child follows no longer, and another one who is shown by then isn’t', async () => {
  answer({teacher: {id: 1, follow: {isFollowed: true}}});
  await teacherModel.fetchTeacherInfo(1);
  expect(teacherModel.state.follow).toBe(true);
  answer({teacher: {id: 2}});
  await teacherModel.fetchTeacherInfo(2);
  await teacherModel.followTeacher(1);
  expect(teacherModel.state.follow).toBe(false);
  await teacherModel.followTeacher(2);
  await teacherModel.unFollowTeacher(1);
  expect(teacherModel.state.follow).toBe(true);
  await teacherModel.unFollowTeacher(2);
  expect(teacherModel.state.follow).toBe(false);
});
