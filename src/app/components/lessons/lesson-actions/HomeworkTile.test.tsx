import {fireEvent, render, screen, waitFor} from '@testing-library/react';
import {serve} from '@test/serve';
import * as navigation from '@/app/navigation/navigate';
import {APP_IDS} from '@/constants/subjects';
import {TestStatus, TestType} from '@/constants/tests';
import {Toast} from '../../kit/toast/Toast';
import {HomeworkTile} from './HomeworkTile';

jest.mock('lucide-react-native/icons/lock', () => ({__esModule: true, default: () => ' with a lock'}));

const toast = jest.spyOn(Toast, 'show').mockImplementation();
const navigate = jest.spyOn(navigation, 'navigate').mockResolvedValue();
const lesson = {courseId: 1, lessonId: 5};

test.each([
  ['that is not handed in', undefined, '课后练习', '拍案人曰'],
  ['that waits for its review', TestStatus.WaitReview, '等待点评', '等待点评'],
  ['that must be handed in again', TestStatus.Resubmit, '重新提交', '重新提交'],
  ['that was reviewed', TestStatus.Review, '查看点评', '查看点评'],
])('homework %s', (_, status, ...titles) => {
  const testRecord = status === undefined ? undefined : {status};
  render(
    <>
      <HomeworkTile appId={APP_IDS.ELOQUENCE} {...lesson} testRecord={testRecord} />
      <HomeworkTile appId={APP_IDS.READ_SPECULATIVE} {...lesson} testRecord={testRecord} />
    </>,
  );
  expect(screen.getAllByRole('button').map(tile => tile.textContent)).toEqual(titles);
});

test('homework opens only after a class, with the teacher and the room of that class', async () => {
  // The lesson has no exercises before the class.
  serve({'GET /lessons/*/tests': ({query}) => ({testv2: query.filterBy === 'postClass' ? [{}] : []})});
  const draw = (finishedClass?: {teacherId: number; roomId: number}) => (
    <HomeworkTile key={finishedClass?.roomId} appId={APP_IDS.ELOQUENCE} {...lesson} finishedClass={finishedClass} />
  );
  const {rerender} = render(draw());
  fireEvent.click(screen.getByRole('button'));
  expect(toast).toHaveBeenCalledWith('上完课再来做课后作业噢');
  rerender(draw({teacherId: 7, roomId: 8}));
  fireEvent.click(screen.getByRole('button'));
  await waitFor(() => expect(navigate).toHaveBeenCalled());
  const homework = {...lesson, appId: APP_IDS.ELOQUENCE, teacherId: 7, roomId: 8, testType: TestType.Normal};
  expect(navigate.mock.calls).toEqual([['TestPageV2', homework]]);
});
