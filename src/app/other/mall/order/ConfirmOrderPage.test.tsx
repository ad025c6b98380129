import {act, fireEvent, render, screen} from '@testing-library/react';
import {offline, serve} from '@test/serve';
import {Toast} from '@/app/components/kit/toast/Toast';
import {chain} from '@/localization/catalogue';
import {giftCreditModel} from '@/models/mall/giftCreditModel';
import type {GiftRecord} from '@/models/mall/mallRecords';
import {tokenModel} from '@/models/passport/tokenModel';
import {ConfirmOrderPage} from './ConfirmOrderPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));
afterEach(() => tokenModel.clearRefreshInterval());

test('a parent reads that the network is to blame if a gift can’t be exchanged', async () => {
  const toast = jest.spyOn(Toast, 'show');
  tokenModel.setToken({access_token: 'a', refresh_token: 'r', expires_in: 7200});
  serve({
    'GET /s/user': {id: 1},
    'GET /tmart/my/addresses': [{id: 7, name: '李思雨', isDefault: 1}],
    'GET /s/my/products/tmartItems': {4001: {price: 0}},
    'GET /coins/detail': offline,
  });
  await giftCreditModel.getGiftCredit([4001]);
  const gift = {id: 4001, name: 'bottle', skuList: [{id: 1}], attributes: []} as unknown as GiftRecord;
  await act(async () => void render(<ConfirmOrderPage giftDetail={gift} skuId={1} optionId={0} amount={1} />));
  await act(async () => void fireEvent.click(screen.getByRole('button', {name: '确认兑换'})));
  expect(toast.mock.calls).toEqual([[chain.common.netError]]);
});
