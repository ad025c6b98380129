import {render, screen} from '@testing-library/react';
import {CommentRow} from './CommentRow';

test('a parent reads what was said of a class and when, and sees how many of five stars it was given', () => {
  const {container} = render(<CommentRow author={{name: 'Mia'}} stars={4.5} text="Well done!" date="2026-03-04" />);
  expect(container.textContent).toBe('MiaWell done!2026-03-04');
  screen.getByRole('img', {name: '4/5'});
});
