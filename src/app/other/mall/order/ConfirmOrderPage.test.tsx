import {NavigationContext} from '@react-navigation/native';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {lost, offline, serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {childQuestion} from '@/app/components/family/user-card/childQuestion';
import {Alert} from '@/app/components/kit/alert/Alert';
import {Toast} from '@/app/components/kit/toast/Toast';
import {chain} from '@/localization/catalogue';
import {giftCreditModel} from '@/models/mall/giftCreditModel';
import type {GiftRecord} from '@/models/mall/mallRecords';
import {ConfirmOrderPage} from './ConfirmOrderPage';

const mockReplace = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({replace: mockReplace})}));
const toast = jest.spyOn(Toast, 'show').mockImplementation();

const GIFT = 4001;
let lastChild = 0;

const BOTTLE = {
  id: GIFT,
  name: '吸管水杯',
  coin: 100,
  skuList: [{id: 1}, {id: 2, coin: 120}],
  attributes: [{id: 3, name: '颜色', options: ['天空蓝', '草莓粉'].map((option, index) => ({id: index + 1, option}))}],
} as unknown as GiftRecord;

/** Exchanges two bottles of the second colour. They cost lessons, or coins for 0, or nobody knows what. */
async function exchange(lessons: number | undefined, service: Parameters<typeof serve>[0], isInFront = () => true) {
  mockReplace.mockClear();
  signIn();
  lastChild += 1;
  serve({
    ...service,
    'GET /s/user': {id: lastChild},
    'GET /tmart/my/addresses': [{id: 7, name: '李思雨', isDefault: 1}],
    'GET /s/my/products/tmartItems': {[GIFT]: {price: lessons}},
  });
  await giftCreditModel.getGiftCredit([GIFT]);
  const page = <ConfirmOrderPage giftDetail={BOTTLE} skuId={2} optionId={2} amount={2} />;
  const navigation = {isFocused: isInFront, addListener: () => () => undefined} as never;
  await act(async () => void render(<NavigationContext value={navigation}>{page}</NavigationContext>));
  await act(async () => void fireEvent.click(screen.getByRole('button', {name: '确认兑换'})));
}

test('a parent reads that the network is to blame if a gift can’t be exchanged', async () => {
  await exchange(0, {'GET /coins/detail': offline});
  expect(toast.mock.calls).toEqual([[chain.common.netError]]);
});

test('a gift can’t be exchanged before its price is known', async () => {
  const send = jest.fn();
  await exchange(undefined, {
    'GET /coins/detail': {result: []},
    'GET /my/express': {result: []},
    'POST /tcoins/exchange': send,
    'POST /products/tmartItems': send,
  });
  expect([screen.getByRole<HTMLButtonElement>('button', {name: '确认兑换'}).disabled, send.mock.calls]).toEqual([
    true,
    [],
  ]);
});

test('before a gift is paid, the parent sees which one it is and what all pieces cost', async () => {
  await exchange(0, {'GET /coins/detail': offline});
  screen.getByText('草莓粉');
  expect(screen.getAllByText(/^\d+$/).map(({textContent}) => textContent)).toEqual(['120', '240']);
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
  // No earlier exchange went to another address.
  expect([mockReplace.mock.calls, question.mock.calls.length]).toEqual(
    isDone ? [[['ExchangeResultPage', {earlierAddress: undefined}]], 0] : [[], 1],
  );
  jest.useRealTimers();
});

test.each([
  ['that it went through', {}],
  ['that nobody knows', lost],
])('a parent who leaves the page while a gift is exchanged reads %s', async (_, answer) => {
  jest.useFakeTimers();
  toast.mockClear();
  const question = jest.spyOn(Alert, 'show').mockClear().mockImplementation();
  let isInFront = true;
  const send = () => {
    isInFront = false;
    return answer;
  };
  const service = {'POST /tcoins/exchange': send, 'GET /coins/detail': {page: 1, pageSize: 20, total: 0, result: []}};
  await exchange(0, service, () => isInFront);
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect([toast.mock.calls.length, question.mock.calls.length]).toEqual([1, 0]);
  jest.useRealTimers();
});

test('a gift doesn’t count as exchanged before the parent has chosen the child that gets it', async () => {
  toast.mockClear();
  childQuestion.setState({open: 1});
  await exchange(0, {'GET /coins/detail': {page: 1, pageSize: 20, total: 0, result: []}});
  expect([mockReplace.mock.calls, toast.mock.calls]).toEqual([[], []]);
  act(() => childQuestion.setState({open: 0}));
});
