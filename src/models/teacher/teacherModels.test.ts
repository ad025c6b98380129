import {APP_IDS} from '@/constants/subjects';
import * as transport from '../core/transport';
import {teacherFeedbackModel} from './teacherFeedbackModel';
import {teacherModel} from './teacherModel';

const exchange = jest.spyOn(transport, 'exchange');
const answer = (data: unknown) => exchange.mockResolvedValue({kind: 'reply', status: 200, body: {data}});

test('following a teacher tells nothing of the one who is shown by then', async () => {
  answer({teacher: {id: 1, follow: {isFollowed: true}}});
  await teacherModel.fetchTeacherInfo(1);
  expect(teacherModel.state.follow).toBe(true);
  answer({teacher: {id: 2}});
  await teacherModel.fetchTeacherInfo(2);
  await teacherModel.followTeacher(1);
  expect(teacherModel.state.follow).toBe(false);
  await teacherModel.followTeacher(2);
  expect(teacherModel.state.follow).toBe(true);
});

test('comments grow page by page, none comes twice, and the first page begins anew', async () => {
  const load = async (page: number, ...ids: number[]) => {
    answer({teacherFeedbacks: {total: 5, page, pageSize: 2, result: ids.map(id => ({id}))}});
    await teacherFeedbackModel.fetchTeacherFeedbackList(1, APP_IDS.ENGLISH, page, 2);
    return teacherFeedbackModel.state.result.map(({id}) => id);
  };
  expect(await load(1, 9, 8)).toEqual([9, 8]);
  // A new comment has moved the others on.
  expect(await load(2, 8, 7)).toEqual([9, 8, 7]);
  expect(await load(1, 4)).toEqual([4]);
});
