import {render, screen} from '@testing-library/react';
import {RadarChart} from './RadarChart';

const data = {
  overall: 72.9,
  children: [
    {name: 'Listening', value: 80},
    {name: 'Reading', value: 0},
    {name: 'Grammar', value: 59},
  ],
};

test.each([
  [false, ['72%', 'Listening80%', 'Reading0%', 'Grammar59%']],
  [true, ['72%', 'Listening', 'Reading', 'Grammar']],
])('a family reads the score of each part, unless they are hidden: %s', (hideItemValue, scores) => {
  const {container} = render(<RadarChart data={data} hideItemValue={hideItemValue} />);
  for (const score of scores) expect(container.textContent).toContain(score);
  expect(screen.queryAllByText(/%$/)).toHaveLength(hideItemValue ? 1 : 4);
});
