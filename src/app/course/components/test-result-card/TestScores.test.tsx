import {render, screen} from '@testing-library/react';
import {AbilitySection} from './AbilitySection';
import {TestScores} from './TestScores';

const nothing = () => undefined;

test.each([
  ['its score once that is known', {overall: 50}, ['50%']],
  ['no score before', {}, []],
])('the result of a test shows %s', (_, summary, scores) => {
  const scoresOf = () => screen.queryAllByText(/%$/).map(({textContent}) => textContent);
  const {unmount} = render(
    <TestScores title="Test" summary={summary} onReviewPress={nothing} onRetestPress={nothing} />,
  );
  expect(scoresOf()).toEqual(scores);
  unmount();
  render(<AbilitySection isReadCamp={false} result={{summary, fluency: 60, passed: true}} />);
  expect(scoresOf()).toEqual(scores);
});

test.each([
  ['a reader that has passed', true, true, 1],
  ['a reader that has failed', true, false, 0],
  ['another child', false, true, 0],
])('the speed of reading is for %s', (_, isReadCamp, passed, count) => {
  render(<AbilitySection isReadCamp={isReadCamp} result={{summary: {overall: 50}, fluency: 60, passed}} />);
  expect(screen.queryAllByText('60')).toHaveLength(count);
});
