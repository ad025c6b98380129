import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import * as navigation from '@/app/navigation/navigate';
import {ExchangeResultPage} from '../order/ExchangeResultPage';
import {MallPage} from './MallPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

test('the mall leads to its gifts, its rules and what became of the coins, and can be reached after an exchange', async () => {
  const navigate = jest.spyOn(navigation, 'navigate').mockResolvedValue();
  signIn();
  serve({
    'GET /tcoins/conis': {totalGet: 500, totalLeft: 320},
    'GET /tcoins/gifts': {
      page: 1,
      pageSize: 100,
      total: 1,
      result: [{id: 7, name: '吸管水杯', coin: 120, sequence: 1}],
    },
    'GET /tmartItems': {7: {price: 0}},
  });
  await act(async () => void render(<MallPage />));
  expect(['320', '120'].map(number => screen.getAllByText(number).length)).toEqual([1, 1]);
  const open = (name: RegExp) => {
    fireEvent.click(screen.getByRole('button', {name}));
    return navigate.mock.lastCall;
  };
  expect([open(/吸管水杯/), open(/金币规则/), open(/金币明细/)]).toEqual([
    ['GiftDetailPage', {id: 7}],
    ['FaqPage'],
    ['CoinDetailPage'],
  ]);
  render(<ExchangeResultPage />);
  expect(open(/返回商城/)).toEqual(['MallPage']);
});
