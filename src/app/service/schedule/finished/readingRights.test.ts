import {renderHook} from '@testing-library/react';
import {serve} from '@test/serve';
import {APP_IDS} from '@/constants/subjects';
import {membershipModel} from '@/models/camp/membershipModel';
import {productSummaryModel} from '@/models/product/productSummaryModel';
import {useCanRead} from './readingRights';

const {READ_TRAINING_CAMP} = APP_IDS;
/** The service's series of picture books: those of the camp, and two that are open to every child. */
const [CAMP, FIRST_LOOKS, FOR_ONE_CHILD] = [41, 4, 70];
const [NOW, EARLIER, LATER] = [1000, 500, 1500];

test.each([
  ['none, if the family has paid for nothing', CAMP, {}, {}, false],
  ['none, once the membership is over', CAMP, {expiredAt: EARLIER}, {}, false],
  ['all, with a membership', CAMP, {expiredAt: LATER}, {}, true],
  ['all, with credits', CAMP, {}, {left: 1}, true],
  ['all, with a booked class', CAMP, {}, {frozen: 1}, true],
  ['that of a first look', FIRST_LOOKS, {}, {}, true],
  ['that of a class for one child', FOR_ONE_CHILD, {}, {}, true],
])('which picture books of its classes a child may open: %s', async (_, seriesId, membership, credits, canRead) => {
  serve({
    'GET /s/memberships': {serverTime: NOW, ...membership},
    'GET /products/summary': {left: 0, frozen: 0, ...credits},
  });
  await membershipModel.getMembership(READ_TRAINING_CAMP);
  await productSummaryModel.getProductSummary({appIds: [READ_TRAINING_CAMP], seriesId, position: 'trainingCamp'});
  expect(renderHook(() => useCanRead(seriesId)).result.current).toBe(canRead);
});
