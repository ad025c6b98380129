import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {CancellationSecurityVerifyResultPage} from './CancellationSecurityVerifyResultPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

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
