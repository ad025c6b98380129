import {fireEvent, renderHook} from '@testing-library/react';
import {Toast} from '@/app/components/kit/toast/Toast';
import {navigationRef} from '@/app/navigation/navigate';
import {back} from '@/platform/back';
import {useBackPress} from './useBackPress';

test('the back button closes the open page, and leaves the app only at a second press on the tabs', () => {
  jest.useFakeTimers();
  const exit = jest.spyOn(back, 'exitApp').mockImplementation();
  const hint = jest.spyOn(Toast, 'show').mockImplementation();
  const goBack = jest.spyOn(navigationRef, 'goBack').mockImplementation();
  const pages = jest.spyOn(navigationRef, 'getRootState').mockReturnValue({index: 1} as never);
  renderHook(useBackPress);
  const press = (afterMs: number) => {
    jest.advanceTimersByTime(afterMs);
    fireEvent.keyDown(window, {key: 'Escape'});
    return [goBack, hint, exit].map(({mock}) => mock.calls.length);
  };
  expect(press(0)).toEqual([1, 0, 0]);
  pages.mockReturnValue({index: 0} as never);
  expect([press(0), press(3000), press(1000)]).toEqual([
    [1, 1, 0],
    [1, 2, 0],
    [1, 2, 1],
  ]);
  jest.useRealTimers();
});
