import {act, fireEvent, render, screen} from '@testing-library/react';
import {reply, serve} from '@test/serve';
import {Loading} from '@/app/components/kit/loading/Loading';
import * as navigation from '@/app/navigation/navigate';
import {CHANNEL_GLOBAL_KEY, globalData} from '@/utils/globalData';
import {ChannelProductListPage} from './ChannelProductListPage';
import {HwTwentyPercentDiscountPage} from './HwTwentyPercentDiscountPage';

const mockPush = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({push: mockPush})}));

/** The service's ids of the trial lessons, which differ by store: the free one and the two for new families. */
const TRIALS = {huawei: [2124, 2128], vivo: [2164, 2165]};

test.each([
  ['may still buy', 'huawei', {}, '0'],
  ['may still buy', 'vivo', {}, '0'],
  ['has bought already', 'huawei', reply(400, {code: 'bought'}), '1'],
] as const)('the page of a trial lesson knows whether the family %s it: %s', async (_, store, validity, purchased) => {
  globalData.set(CHANNEL_GLOBAL_KEY, store);
  serve(Object.fromEntries(TRIALS[store].map(id => [`GET /products/${id}/validity`, validity])));
  const endWait = jest.fn();
  jest.spyOn(Loading, 'showInPage').mockReturnValue(endWait);
  render(<ChannelProductListPage />);
  const open = async (name: RegExp) => {
    await act(async () => void fireEvent.click(screen.getByRole('button', {name})));
    const [page, {url}] = mockPush.mock.lastCall as [string, {url: string}];
    return [page, new URL(url).pathname.split('/').at(-1), new URL(url).searchParams.get('purchased')];
  };
  expect(await open(/免费体验/)).toEqual(['ChannelPayPage', 'free-class-buy.html', purchased]);
  expect(endWait).toHaveBeenCalledTimes(1);
  expect(await open(/新人体验/)).toEqual(['ChannelPayPage', 'nine-class-buy.html', purchased]);
  // Lessons for a year can be bought again.
  expect(await open(/长期课/)).toEqual(['ChannelPayPage', 'vip', '0']);
  // Their page sells only to a family that it knows, and thanks it for the payment.
  expect(mockPush.mock.lastCall?.[1]).toMatchObject({injectToken: true, postBuySuccessMessage: true});
});

test('the discount says how long it lasts, if that is known, and leads to its lessons', () => {
  const navigate = jest.spyOn(navigation, 'navigate').mockResolvedValue();
  const [beginAt, endAt] = ['2026-06-01T12:00', '2026-06-18T12:00'].map(time => new Date(time).getTime() / 1000);
  const {rerender} = render(<HwTwentyPercentDiscountPage beginAt={beginAt} endAt={endAt} />);
  screen.getByText('2026.6.1 - 6.18');
  rerender(<HwTwentyPercentDiscountPage endAt={endAt} />);
  expect(screen.queryByText(/6\.18|Invalid/)).toBeNull();
  fireEvent.click(screen.getByRole('button', {name: '立即购买'}));
  expect(navigate.mock.lastCall).toEqual([
    'ChannelPayPage',
    expect.objectContaining({url: expect.stringMatching('/wx/vip')}),
  ]);
});
