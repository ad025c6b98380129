import {render, screen} from '@testing-library/react';
import {APP_IDS} from '@/constants/subjects';
import {TaskId, TaskStatus} from '@/constants/tasks';
import {chain} from '@/localization/catalogue';
import type {TaskItem} from '@/models/task/taskRecords';
import {TaskRow} from './TaskRow';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

const task: TaskItem = {
  id: 1,
  studentId: 7,
  taskId: TaskId.Review,
  status: TaskStatus.Doing,
  progress: 0,
  bonus: 0,
  title: 'task.go',
  subtitle: 'task.go',
  subtitleParams: {lesson: ''},
  params: {appId: APP_IDS.MATH},
  opens: 'TestPage',
};

test.each([
  ['how many coins it brings', 40, '+40'],
  ['that its coins depend on the result, as long as they are not known', 0, chain.task.coinBasedResult],
])('a task tells %s', (_, bonus, told) => {
  render(<TaskRow isLast task={{...task, bonus}} progress={0} onCollect={jest.fn()} onGone={jest.fn()} />);
  screen.getByText(told);
});
