import {fireEvent, render, screen} from '@testing-library/react';
import * as navigation from '@/app/navigation/navigate';
import type {Routes} from '@/app/navigation/routeTable';
import {SeriesCoursePage} from './SeriesCoursePage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

/** How the service says that the pictures of a series open: as units with their lessons, or as three levels on a picture. */
const [LIST, THEME] = ['common', 'theme'];

test.each([
  [LIST, 'CourseListPage'],
  [THEME, 'ThemeCoursePage'],
])('a picture of a promoted series opens its course: %s', (style, page) => {
  const open = jest.spyOn(navigation, 'navigate').mockClear().mockResolvedValue();
  const activities = [{courseId: 451, pageTitle: 'Under the sea', listImg: '/sea.jpg'}];
  const activity = {info: [{jump: {style, activities}}]} as unknown as Routes['SeriesCoursePage']['activity'];
  render(<SeriesCoursePage activity={activity} />);
  fireEvent.click(screen.getByRole('button', {name: 'Under the sea'}));
  expect(open.mock.calls).toEqual([[page, expect.objectContaining({courseId: 451})]]);
});
