import {fireEvent, render, screen} from '@testing-library/react';
import {chain} from '@/localization/catalogue';
import {AdviseLessons} from './AdviseLessons';

test.each([
  ['a few', 3],
  ['many', 30],
])('a child reaches each of %s lessons that the result of its test advises', (_, count) => {
  const open = jest.fn();
  const lessons = Array.from({length: count}, (__, id) => ({id, name: `Trip ${id}`}));
  render(<AdviseLessons title="Again" lessons={lessons} onLessonPress={open} />);
  const more = screen.queryByText(chain.testResult.redoMore);
  if (more) fireEvent.click(more);
  expect(screen.getAllByText(/^Trip/)).toHaveLength(count);
  fireEvent.click(screen.getByText(`Trip ${count - 1}`));
  expect(open.mock.calls).toEqual([[count - 1]]);
});
