import {render, screen} from '@testing-library/react';
import {StepRow} from './StepRow';

test.each([
  ['an exercise shows how many of its three stars the child has earned', {kind: 'Preview', stars: 2}, ['2/3']],
  ['a class has no stars', {time: '16:30'}, []],
])('of the steps of a lesson, %s', (_, step, stars) => {
  render(<StepRow title="Sun" {...step} onPress={() => undefined} />);
  Object.values(step).forEach(shown => typeof shown === 'string' && screen.getByText(shown));
  expect(screen.queryAllByRole('img').map(image => image.getAttribute('aria-label'))).toEqual(stars);
});
