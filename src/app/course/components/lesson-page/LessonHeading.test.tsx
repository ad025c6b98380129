import {fireEvent, render, screen} from '@testing-library/react';
import {LessonStatus} from '@/constants/lessons';
import {LessonHeading} from './LessonPage';

test('a lesson says "Book" only where a press on that books it', () => {
  const book = jest.fn();
  const {rerender} = render(<LessonHeading name="A" status={LessonStatus.Book} />);
  expect(screen.queryByText('预约')).toBeNull();
  rerender(<LessonHeading name="A" status={LessonStatus.Book} onBook={book} />);
  fireEvent.click(screen.getByText('预约'));
  expect(book).toHaveBeenCalled();
});
