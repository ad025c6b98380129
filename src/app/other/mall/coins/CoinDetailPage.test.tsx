import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {CoinDetailPage} from './CoinDetailPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

test('a press on a row tells for which lesson the coins came', async () => {
  signIn();
  const entry = {amount: 50, awardType: 1, taskId: 0, awardedTime: 1_780_000_000};
  const result = [
    {...entry, remark: '准时进教室', lessonName: '12'},
    {...entry, amount: 120, giftId: 7},
  ];
  serve({'GET /coins/detail': {page: 1, pageSize: 20, total: 2, result}});
  await act(async () => void render(<CoinDetailPage />));
  screen.getByText('-120');
  expect(screen.queryByText(/准时进教室/)).toBeNull();
  fireEvent.click(screen.getByText('+50'));
  screen.getByText(/Lesson 12 准时进教室/);
});
