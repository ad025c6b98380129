import {render, screen} from '@testing-library/react';
import {StarRow} from './StarRow';

test('a child sees the stars that it has earned', () => {
  render(<StarRow starCount={2} size="large" />);
  const isSeen = (star?: Element) => star !== undefined && getComputedStyle(star).opacity === '1';
  const places = [...screen.getByRole('img', {name: '2/3'}).children];
  // A lit star covers the empty one.
  expect(places.map(({children: [, lit]}) => isSeen(lit))).toEqual([true, true, false]);
});
