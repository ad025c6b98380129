import {fireEvent, render, screen} from '@testing-library/react';
import {LessonStatus} from '@/constants/lessons';
import {LessonStatusTag} from './LessonStatusTag';

test.each([
  ['a lesson without a status has no tag', {status: LessonStatus.None}, ''],
  ['nor has a booked one', {status: LessonStatus.Booked}, ''],
  ['unless it is asked for', {status: LessonStatus.Booked, bookedIsTag: true}, '已预约'],
  ['its button shows always', {status: LessonStatus.Booked, type: 'button'}, '已预约'],
  ['what was skipped counts as finished', {status: LessonStatus.Skipped}, '已完成'],
] as const)('%s', (_, props, text) => {
  const {container} = render(<LessonStatusTag {...props} />);
  expect(container.textContent).toBe(text);
});

test('it is a button only where a press does something', () => {
  const book = jest.fn();
  const {rerender} = render(<LessonStatusTag type="button" status={LessonStatus.Book} />);
  expect(screen.queryByRole('button')).toBeNull();
  rerender(<LessonStatusTag type="button" status={LessonStatus.Book} onPress={book} />);
  fireEvent.click(screen.getByRole('button'));
  fireEvent.click(screen.getByRole('button'));
  expect(book).toHaveBeenCalledTimes(1);
});
