import {render, screen} from '@testing-library/react';
import {WordStarItem} from './WordStarItem';

test('a word that was said perfectly has all its stars', () => {
  render(<WordStarItem word="pond" rate={1} />);
  const [lit, total] = screen.getByRole('img').getAttribute('aria-label')!.split('/');
  expect(lit).toBe(total);
});
