import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {ClassStatus} from '@/constants/roomTypes';
import {classListModel} from '@/models/course/classListModel';
import {ClassEntry} from './ClassEntry';

const mockNavigate = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({navigate: mockNavigate})}));

/** The service's numbers for the two kinds of school classes. */
const [BASE, STARTER] = [18, 26];

test.each([
  ['base', BASE, 'ClassBaseCoursePage'],
  ['starter', STARTER, 'ClassEnlightenCoursePage'],
])('a child at a local school finds the lessons of its %s class', async (_, seriesId, page) => {
  const klass = {id: 9, courseId: 2, seriesId, name: 'Sunflowers', status: ClassStatus.Studying};
  serve({'GET /s/localSchool/klasses/me': [klass]});
  await classListModel.getClassList(false);
  render(<ClassEntry />);
  fireEvent.click(screen.getByRole('button', {name: /Sunflowers/}));
  expect(mockNavigate.mock.lastCall).toEqual([page, expect.objectContaining({courseId: 2, classId: 9})]);
});
