import {render, screen} from '@testing-library/react';
import {CommentRow} from './CommentRow';

test('a parent sees how many of five stars a class was given', () => {
  render(<CommentRow author={{name: 'Mia'}} stars={4.5} />);
  screen.getByRole('img', {name: '4/5'});
});
