import {BUSINESS_ENTITY_IDS} from '@/constants/businessEntities';
import {RoomTypeId} from '@/constants/roomTypes';
import {APP_IDS} from '@/constants/subjects';
import * as transport from '../core/transport';
import {productModel} from './productModel';

const refused = (code: string): transport.Reply => ({kind: 'reply', status: 400, body: {code}});

test.each<[string, boolean, transport.Reply]>([
  ['is refused because it was bought', true, refused('product.rejected.by.bought.products')],
  ['is refused for another reason', false, refused('product.not.found')],
  ['can’t be checked without a network', false, {kind: 'offline'}],
  ['can be bought', false, {kind: 'reply', status: 200, body: undefined}],
])('a product that %s counts as bought: %p', async (_, isBought, reply) => {
  jest.spyOn(transport, 'exchange').mockResolvedValue(reply);
  expect(await productModel.checkProductBuyValidity(3)).toBe(isBought);
});

test('a class with a chosen teacher can be booked when the service names no lengths for it', async () => {
  const wish = {
    appIds: APP_IDS.ENGLISH,
    businessEntityId: BUSINESS_ENTITY_IDS.t_arvo_cn,
    roomType: RoomTypeId.OneToOne,
    beginAt: 1_800_000_000,
    lessonId: 1,
  };
  jest.spyOn(transport, 'exchange').mockResolvedValue({kind: 'reply', status: 200, body: undefined});
  await expect(productModel.getScheduleProduct(wish)).resolves.toMatchObject({response: undefined});
});
