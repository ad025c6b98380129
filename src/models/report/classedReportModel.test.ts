import * as transport from '../core/transport';
import {classedReportModel} from './classedReportModel';

test('a class without a review doesn’t show that of the previous class, even if it arrives late', async () => {
  const answers: ((body?: object) => void)[] = [];
  jest
    .spyOn(transport, 'exchange')
    .mockImplementation(
      () => new Promise(resolve => answers.push(body => resolve({kind: 'reply', status: 200, body}))),
    );
  const first = classedReportModel.getReview(1);
  answers[0]({review: {overall: 'A'}});
  await first;
  expect(classedReportModel.state.review?.overall).toBe('A');

  const late = classedReportModel.getReview(1);
  const newest = classedReportModel.getReview(2);
  answers[2]();
  await newest;
  answers[1]({review: {overall: 'A'}});
  await late;
  expect(classedReportModel.state).toEqual({});
});
