import {act, render} from '@testing-library/react';
import {LoadingLayer} from './LoadingLayer';

test('the mascot comes after a moment, and stays while the next part of a page loads', async () => {
  jest.useFakeTimers();
  const {container, rerender} = render(<LoadingLayer key="code" animating />);
  const isSeen = () => container.querySelector('img, svg') !== null;
  const seen = [isSeen()];
  await act(() => jest.advanceTimersByTimeAsync(300));
  seen.push(isSeen());
  rerender(<LoadingLayer key="data" animating />);
  seen.push(isSeen());
  rerender(<LoadingLayer key="data" />);
  rerender(<LoadingLayer key="later" animating />);
  seen.push(isSeen());
  expect(seen).toEqual([false, true, true, false]);
  jest.useRealTimers();
});
