import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import * as navigation from '@/app/navigation/navigate';
import {chain} from '@/localization/catalogue';
import {MyFollowedTeacherPage} from './MyFollowedTeacherPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

test.each([
  [
    'the teachers whom the family follows, and opens one',
    [{teacherId: 4, teacher: {nickname: 'Anna'}, performance: {teacherRating180d: 4.9}}],
  ],
  ['that it follows none', []],
])('a parent reads %s', async (_, followedTeacherList) => {
  const navigate = jest.spyOn(navigation, 'navigate').mockClear().mockResolvedValue();
  serve({'GET /s/user': {id: 7}, 'GET /s/graphql': {data: {followedTeacherList}}});
  signIn();
  render(<MyFollowedTeacherPage />);
  const nobody = chain.teacher.emptyFollowedTeacher;
  expect(screen.queryByText(nobody)).toBeNull();
  const [teacher] = followedTeacherList;
  fireEvent.click(await screen.findByText(teacher ? teacher.teacher.nickname : nobody));
  if (teacher) screen.getByText(/4\.90/);
  expect(screen.queryByText(nobody) === null).toBe(Boolean(teacher));
  expect(navigate.mock.calls).toEqual(teacher ? [['TeacherDetailPage', {teacherId: 4}]] : []);
});
