import {act, fireEvent, render, screen} from '@testing-library/react';
import {lost, serve} from '@test/serve';
import {Toast} from '@/app/components/kit/toast/Toast';
import type {ParcelItem} from '@/models/mall/mallRecords';
import {FillExpressPage} from './FillExpressPage';

const mockGoBack = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({goBack: mockGoBack})}));

/** The service's numbers for a parcel that lacks something, for one that was sent, and for one from the mall. */
const [TO_FILL, SENT, MALL] = [4, 1, 2];
const parcel = (id: number, status: number) => ({id, status, eventTypeId: MALL, expressGifts: [{name: 'T-Shirt'}]});
const address = {id: 7, name: '李思雨', mobile: '13800138000', isDefault: 1};
const size = {id: 1, name: '尺码', options: [{id: 5, option: '120 厘米', attributeId: 1}]};
const toast = jest.spyOn(Toast, 'show').mockImplementation();

/**
 * Sends a parcel with this item on its way, and returns what the service gets. With a `status`, the answer is lost, and
 * the parcel has that status afterwards.
 */
async function send(
  item: Partial<ParcelItem>,
  gift: object,
  {addresses = [address], status}: {addresses?: object[]; status?: number} = {},
) {
  mockGoBack.mockClear();
  toast.mockClear();
  const sent: unknown[] = [];
  serve({
    'GET /my/addresses': addresses,
    'GET /gifts/3': {id: 3, name: 'T-Shirt', ...gift},
    'PUT /fill/9': ({body}) => {
      sent.push(body);
      return status && lost;
    },
    'GET /my/express': {page: 1, pageSize: 20, total: 2, result: [parcel(8, SENT), parcel(9, status!)]},
  });
  const data = [{name: 'T-Shirt', logoUri: '', amount: 1, properties: [], ...item}];
  const reload = jest.fn();
  const {unmount} = render(
    <FillExpressPage data={{id: 9, status: TO_FILL, eventTypeId: MALL, data}} reload={reload} />,
  );
  const submit = await screen.findByText('确认提交');
  await act(async () => void fireEvent.click(submit));
  unmount();
  const message = String(toast.mock.lastCall?.[0]);
  return {sent, message, isClosed: mockGoBack.mock.calls.length > 0, hasReloaded: reload.mock.calls.length > 0};
}

test.each<[string, Partial<ParcelItem>, object, object]>([
  [
    'a size that is settled',
    {giftId: 3, skuId: 32, properties: [{property: '尺码', value: '130 厘米'}]},
    {attributes: [size], skuList: [{id: 31}, {id: 32}]},
    {giftId: 3, skuId: 32, property: '尺码', value: '130 厘米'},
  ],
  ['only one variant', {giftId: 3}, {skuList: [{id: 31}]}, {giftId: 3, skuId: 31, property: '', value: ''}],
  ['nothing from the mall', {}, {}, {giftId: 0, skuId: 0, property: '', value: ''}],
])('a parcel with %s only needs an address', async (_, item, gift, order) => {
  expect(await send(item, gift)).toEqual({
    sent: [{...order, addressId: 7}],
    message: '兑换成功',
    isClosed: true,
    hasReloaded: true,
  });
});

test('a parcel isn’t sent on its way without a size or an address', async () => {
  const waits = {sent: [], isClosed: false, hasReloaded: false};
  expect(await send({giftId: 3}, {attributes: [size]})).toEqual({...waits, message: '请选择尺码'});
  expect(await send({giftId: 3}, {}, {addresses: []})).toEqual({...waits, message: '请添加收货地址'});
});

test.each([
  ['is over if the parcel was sent', SENT, true],
  ['stays open if the parcel still waits', TO_FILL, false],
])('after a lost answer, the form %s', async (_, status, isClosed) => {
  expect(await send({}, {}, {status})).toMatchObject({isClosed, hasReloaded: isClosed});
});
