import {act, fireEvent, render, screen} from '@testing-library/react';
import type {ComponentProps} from 'react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {setCountryByKey} from '@/constants/countries';
import {chain} from '@/localization/catalogue';
import {userModel} from '@/models/user/userModel';
import {PlacementResultPage} from './PlacementResultPage';

const mockGoBack = jest.fn();
const mockReplace = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({
  usePageNavigation: () => ({goBack: mockGoBack, replace: mockReplace}),
}));

/** The service's ids of the subjects, and of the series whose lessons follow. */
const [ENGLISH, THINKING, SCHOOL_MATH] = [0, 3, 16];
const SERIES = {general: 1, starter: 27, thinking: 24, puzzle: 39, schoolMath: 38};
const starterResult = {course: {name: '启蒙课程', nameEn: 'Starter course'}};

test.each<[string, object, ComponentProps<typeof PlacementResultPage>, object | undefined]>([
  ['general English', {level: 3}, {}, {appId: ENGLISH, seriesId: SERIES.general}],
  ['the series that it was placed for', {level: 3}, {seriesId: SERIES.starter}, {seriesId: SERIES.starter}],
  ['a starter course, without a level', {level: 0}, {starterResult}, {seriesId: SERIES.general}],
  ['no course', {level: 0}, {}, undefined],
  ['no course for its age', {level: 3}, {success: false}, undefined],
  ['thinking', {level: 2}, {appId: THINKING}, {seriesId: SERIES.thinking}],
  ['the newer thinking courses', {level: 2, version: 2}, {appId: THINKING}, {seriesId: SERIES.puzzle}],
  ['math at school', {level: 2}, {appId: SCHOOL_MATH}, {seriesId: SERIES.schoolMath}],
])('the report for a child with %s leads to its lessons, or closes', async (_, subject, params, lessons) => {
  mockGoBack.mockClear();
  mockReplace.mockClear();
  setCountryByKey('CN');
  signIn();
  serve({'GET /s/user': {id: 1, userApps: {[params.appId ?? ENGLISH]: subject}}, 'GET /progress/courses': []});
  await userModel.getUserInfo();
  await act(async () => void render(<PlacementResultPage success {...params} />));
  fireEvent.click(screen.getByText(lessons ? chain.common.confirm : chain.updateApp.close));
  expect(mockReplace.mock.calls).toEqual(lessons ? [['LessonListPage', expect.objectContaining(lessons)]] : []);
  expect(mockGoBack).toHaveBeenCalledTimes(lessons ? 0 : 1);
});
