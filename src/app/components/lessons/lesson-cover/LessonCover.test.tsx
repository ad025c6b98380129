import {render, screen} from '@testing-library/react';
import {chain} from '@/localization/catalogue';
import {LessonCover} from './LessonCover';

const {trial} = chain.common;
const {done} = chain.lessonStatus;

test.each([
  ['nothing of an open one', {}, [], ''],
  ['that it is locked', {isLocked: true}, ['未解锁'], ''],
  ['that it is done', {isDone: true}, [done], ''],
  ['that its book was read', {isRead: true}, [done], ''],
  ['that it is a trial', {isTrial: true}, [], trial],
])('the picture of a lesson says %s', (_, marks, labels, text) => {
  const {container} = render(<LessonCover {...marks} />);
  const named = screen.queryAllByRole('img').map(picture => picture.getAttribute('aria-label'));
  expect([named.filter(Boolean), container.textContent]).toEqual([labels, text]);
});
