import {render, screen} from '@testing-library/react';
import on from '@/art/badge/star-on.svg';
import {StarList} from './StarList';
import {Stars} from './Stars';

jest.mock('@/platform/Picture', () => ({Picture: ({source}: {source: unknown}) => <i>{JSON.stringify(source)}</i>}));

test.each([
  ['a rating', <Stars key="" number={3.5} />, '3/5', 3],
  ['the best rating', <Stars key="" />, '5/5', 5],
  ['an earlier result', <StarList key="" starCount={2} />, '2/5', 2],
  ['a new result', <StarList key="" animating starCount={4} />, '4/5', 4],
  ['a new result without success', <StarList key="" animating starCount={0} />, '0/5', 0],
])('a family sees as many stars shine as %s has', (_, stars, name, lit) => {
  render(stars);
  const pictures = [...screen.getByRole('img', {name}).querySelectorAll('i')];
  expect(pictures.filter(({textContent}) => textContent === JSON.stringify(on))).toHaveLength(lit);
});
