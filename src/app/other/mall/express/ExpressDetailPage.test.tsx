import {act, fireEvent, render, screen} from '@testing-library/react';
import {Toast} from '@/app/components/kit/toast/Toast';
import * as clipboard from '@/platform/clipboard';
import {ExpressDetailPage} from './ExpressDetailPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

/** The service's numbers for a parcel from the mall that was sent. */
const parcel = {id: 9, eventTypeId: 2, status: 1, createdAt: 1_780_000_000, data: []};

test.each([
  ['counts as copied', true, 1],
  ['doesn’t count as copied if the phone refuses', false, 0],
])('the number of a parcel %s', async (_, isCopied, messages) => {
  const toast = jest.spyOn(Toast, 'show').mockClear().mockImplementation();
  const copy = jest.spyOn(clipboard, 'copyText').mockResolvedValue(isCopied);
  render(<ExpressDetailPage data={{...parcel, company: '申通', expressNum: 'SF1024'}} />);
  await act(async () => void fireEvent.click(screen.getByRole('button', {name: '复制'})));
  expect([copy.mock.lastCall, toast.mock.calls.length]).toEqual([['SF1024'], messages]);
});

test('a parcel has no number before it is sent', () => {
  render(<ExpressDetailPage data={parcel} />);
  expect(screen.queryByText(/运单号码/)).toBeNull();
});
