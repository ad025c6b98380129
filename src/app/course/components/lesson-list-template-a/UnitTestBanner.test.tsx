import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import * as classroom from '@/app/components/classes/classroom/enterClassroom';
import {pageWaits} from '@/app/components/kit/loading/Loading';
import {Toast} from '@/app/components/kit/toast/Toast';
import {TestResultSheet} from '@/app/components/tests/TestResultSheet';
import {ExerciseType} from '@/constants/classroom';
import {UnitTestBanner} from './UnitTestBanner';

const enter = jest.spyOn(classroom, 'enterClassroom').mockResolvedValue();
const toast = jest.spyOn(Toast, 'show').mockImplementation();
const result = jest.spyOn(TestResultSheet, 'show').mockImplementation();

async function press(progress: object, testv2: object[]) {
  serve({'GET /chapters/31/testSummary': progress, 'GET /chapters/31/tests': {testv2}});
  const {unmount} = render(<UnitTestBanner courseId={381} chapterId={31} index={1} />);
  await act(async () => fireEvent.click(screen.getByText('第2单元测试')));
  unmount();
  expect(pageWaits.getState().waits).toEqual([]);
  return enter.mock.calls.map(([{exerciseType, chapterId, courseId}]) => ({exerciseType, chapterId, courseId}));
}
const unit = {chapterId: 31, courseId: 381};

test('a child takes the test of a unit of school math once there is one', async () => {
  expect([await press({testProgress: 0}, []), toast.mock.calls.length]).toEqual([[], 1]);
  expect(await press({testProgress: 0}, [{id: 1}])).toEqual([{...unit, exerciseType: ExerciseType.Unit}]);
});

test('a child that has taken the test of a unit sees its result, the solutions, and can repeat it', async () => {
  expect(await press({testProgress: 100, testSummary: {overall: 85}}, [{id: 1}])).toEqual([]);
  const {chapter, dealCocosTest} = result.mock.lastCall![0];
  expect(chapter).toEqual({id: 31, overall: 85});
  dealCocosTest!(undefined as never, true, false);
  dealCocosTest!(undefined as never, false, true);
  expect(enter.mock.calls.map(([{exerciseType}]) => exerciseType)).toEqual([
    ExerciseType.Unit,
    ExerciseType.UnitResult,
  ]);
});
