import {render, screen} from '@testing-library/react';
import {FixedScrollNotification} from './FixedScrollNotification';

const [past, future] = ['2001-01-01', '2999-01-01'];

test.each([
  ['in its time', past, future, true],
  ['with an open end', future, undefined, true],
  ['after its time', past, past, false],
  ['before its time', future, future, false],
])('a notice %s', (_, startTime, endTime, isShown) => {
  render(
    <FixedScrollNotification
      content={['No classes today.', 'Happy New Year!']}
      startTime={startTime}
      endTime={endTime}
    />,
  );
  expect(screen.queryByText('No classes today. Happy New Year!') !== null).toBe(isShown);
});
