import {act, fireEvent, render, screen} from '@testing-library/react';
import {reply, serve} from '@test/serve';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {Toast} from '@/app/components/kit/toast/Toast';
import {CancellationSecurityVerifyResultPage} from './CancellationSecurityVerifyResultPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

test('a deletion that the service refuses is not reported as done', async () => {
  jest.useFakeTimers();
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  serve({'POST /cancellation/confirm': reply(400, {message: '还有未上的课'})});
  render(<CancellationSecurityVerifyResultPage code="1234" />, {wrapper: OverlayHost});
  for (const name of ['确认注销', '确定']) {
    fireEvent.click(screen.getByRole('button', {name}));
    await act(() => jest.advanceTimersByTimeAsync(1000));
  }
  expect(toast.mock.calls).toEqual([['还有未上的课']]);
  expect(screen.queryByText(/注销成功/)).toBeNull();
});

test('the back button doesn’t leave a family signed in to the account that it has deleted', async () => {
  jest.useFakeTimers();
  serve({'POST /cancellation/confirm': undefined});
  render(<CancellationSecurityVerifyResultPage code="1234" />, {wrapper: OverlayHost});
  const wait = () => act(() => jest.advanceTimersByTimeAsync(1000));
  fireEvent.click(screen.getByRole('button', {name: '确认注销'}));
  await wait();
  fireEvent.click(screen.getByRole('button', {name: '确定'}));
  await wait();
  act(() => void window.dispatchEvent(new CustomEvent('phone:back')));
  await wait();
  expect(screen.queryAllByRole('alertdialog', {name: /注销成功/})).toHaveLength(1);
});
