import {fireEvent, render, screen} from '@testing-library/react';
import {LessonStatus} from '@/constants/lessons';
import {LessonStatusTag} from './LessonStatusTag';

test.each([
  ['a lesson without a status has no tag', {status: LessonStatus.None}, ''],
  ['a booked lesson has no tag', {status: LessonStatus.Booked}, ''],
  ['a booked lesson has a tag where the page asks for it', {status: LessonStatus.Booked, bookedIsTag: true}, '已预约'],
  ['a booked lesson always has its button', {status: LessonStatus.Booked, type: 'button'}, '已预约'],
  ['a skipped lesson counts as finished', {status: LessonStatus.Skipped}, '已完成'],
] as const)('%s', (_, props, text) => {
  const {container} = render(<LessonStatusTag {...props} />);
  expect(container.textContent).toBe(text);
});

test('the status is a button only if it has an action, which a double tap runs once', () => {
  const book = jest.fn();
  const {rerender} = render(<LessonStatusTag type="button" status={LessonStatus.Book} />);
  expect(screen.queryByRole('button')).toBeNull();
  rerender(<LessonStatusTag type="button" status={LessonStatus.Book} onPress={book} />);
  fireEvent.click(screen.getByRole('button'));
  fireEvent.click(screen.getByRole('button'));
  expect(book).toHaveBeenCalledTimes(1);
});
