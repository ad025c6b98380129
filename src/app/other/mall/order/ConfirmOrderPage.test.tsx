import {act, fireEvent, render, screen} from '@testing-library/react';
import {lost, offline, serve} from '@test/serve';
import {Alert} from '@/app/components/kit/alert/Alert';
import {Toast} from '@/app/components/kit/toast/Toast';
import {chain} from '@/localization/catalogue';
import {giftCreditModel} from '@/models/mall/giftCreditModel';
import type {GiftRecord} from '@/models/mall/mallRecords';
import {tokenModel} from '@/models/passport/tokenModel';
import {ConfirmOrderPage} from './ConfirmOrderPage';

const mockReplace = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({replace: mockReplace})}));
const toast = jest.spyOn(Toast, 'show').mockImplementation();
afterEach(() => tokenModel.clearRefreshInterval());

const GIFT = 4001;
let lastChild = 0;

/** Exchanges two bottles of the second size, with a price in lessons or else in coins. */
async function exchange(lessons: number, service: Parameters<typeof serve>[0]) {
  mockReplace.mockClear();
  tokenModel.setToken({access_token: 'a', refresh_token: 'r', expires_in: 7200});
  lastChild += 1;
  serve({
    ...service,
    'GET /s/user': {id: lastChild},
    'GET /tmart/my/addresses': [{id: 7, name: '李思雨', isDefault: 1}],
    'GET /s/my/products/tmartItems': {[GIFT]: {price: lessons}},
  });
  await giftCreditModel.getGiftCredit([GIFT]);
  const gift = {id: GIFT, name: 'bottle', skuList: [{id: 1}, {id: 2}], attributes: []} as unknown as GiftRecord;
  await act(async () => void render(<ConfirmOrderPage giftDetail={gift} skuId={2} optionId={0} amount={2} />));
  await act(async () => void fireEvent.click(screen.getByRole('button', {name: '确认兑换'})));
}

test('a parent reads that the network is to blame if a gift can’t be exchanged', async () => {
  await exchange(0, {'GET /coins/detail': offline});
  expect(toast.mock.calls).toEqual([[chain.common.netError]]);
});

/** The service's number for coins that were given back. */
const RETURNED = 3;
const parcelOf = (changes: object) => ({id: 5, expressGifts: [{giftId: GIFT, skuId: 2, amount: 2, ...changes}]});

test.each<[string, number, object, boolean]>([
  ['coins went to this gift', 0, {giftId: GIFT, awardedTime: 9}, true],
  ['coins went to another gift', 0, {giftId: 4002, awardedTime: 9}, false],
  ['coins came back for this gift', 0, {giftId: GIFT, awardedTime: 9, awardType: RETURNED}, false],
  ['there is a parcel with this order', 1, parcelOf({}), true],
  ['there is a parcel with another gift', 1, parcelOf({giftId: 4002}), false],
  ['there is a parcel with another size', 1, parcelOf({skuId: 1}), false],
  ['there is a parcel with only one piece', 1, parcelOf({amount: 1}), false],
])('after a lost answer, a gift counts as exchanged if its record shows: %s', async (_, lessons, record, isDone) => {
  jest.useFakeTimers();
  const question = jest.spyOn(Alert, 'show').mockClear().mockImplementation();
  const sent: unknown[] = [];
  const order = ({body}: {body?: unknown}) => {
    sent.push(body);
    return lost;
  };
  const records = () => ({page: 1, pageSize: 20, total: 1, result: sent.length > 0 ? [record] : []});
  await exchange(lessons, {
    'POST /tcoins/exchange': order,
    'POST /products/tmartItems': order,
    'GET /coins/detail': records,
    'GET /my/express': records,
  });
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(sent).toEqual([
    lessons ? {tmartItemId: GIFT, skuId: 2, addressId: 7} : {giftId: GIFT, skuId: 2, amount: 2, addressId: 7},
  ]);
  expect([mockReplace.mock.calls.map(([page]) => page), question.mock.calls.length]).toEqual(
    isDone ? [['ExchangeResultPage'], 0] : [[], 1],
  );
  jest.useRealTimers();
});
