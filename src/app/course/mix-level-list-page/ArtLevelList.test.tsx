import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {CourseSeriesId} from '@/constants/courses';
import {APP_IDS} from '@/constants/subjects';
import {courseListModel} from '@/models/course/courseListModel';
import {userModel} from '@/models/user/userModel';
import {ArtLevelList} from './ArtLevelList';

const mockGoBack = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({goBack: mockGoBack})}));

const appId = APP_IDS.ART;

test.each([
  ['the levels up to its own, if each opens after the one before', 0, [1]],
  ['all that are published, if its courses are newer', 2, [1, 2]],
])('a child can choose %s', async (_, version, chosen) => {
  const seriesId = CourseSeriesId.Art;
  const levels = [1, 2, 3].map(level => ({id: level, level, seriesId, published: level < 3}));
  serve({'GET /s/user': {id: 1, userApps: {[appId]: {level: 1, version}}}, 'GET /courses': levels});
  await Promise.all([userModel.getUserInfo(), courseListModel.getCourseList(appId)]);
  const onLevelChange = jest.fn();
  render(<ArtLevelList appId={appId} seriesId={seriesId} onLevelChange={onLevelChange} />);
  const cards = await screen.findAllByRole('button', {name: /Level/});
  cards.forEach(card => fireEvent.click(card));
  expect(onLevelChange.mock.calls.flat()).toEqual(chosen);
  expect(mockGoBack).toHaveBeenCalledTimes(chosen.length);
});
