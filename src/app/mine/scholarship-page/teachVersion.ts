import {BUSINESS_ENTITY_IDS} from '@/constants/businessEntities';
import {FOUR_STUDENT_ROOM_TYPE} from '@/constants/roomTypes';
import {APP_IDS} from '@/constants/subjects';
import {productSummaryModel} from '@/models/product/productSummaryModel';
import {walletBalanceModel} from '@/models/product/walletBalanceModel';
import {userModel} from '@/models/user/userModel';
import type {ExchangeChoice} from './exchangeRules';

/** The teaching version of the lessons to come; only the general course has several. */
export async function loadTeachVersion({appId, courseId}: ExchangeChoice) {
  if (appId !== APP_IDS.ENGLISH || courseId !== 0) return 0;
  const {version = 0} = (await userModel.getUserInfo(true)).response;
  if (version !== 2) return version;
  const [{response: credits}, {response: wallet}] = await Promise.all([
    productSummaryModel.getProductSummary({
      appIds: [APP_IDS.ENGLISH],
      seriesId: 0,
      roomType: FOUR_STUDENT_ROOM_TYPE.id,
      position: 'appointment',
      businessEntityId: BUSINESS_ENTITY_IDS.t_arvo,
    }),
    walletBalanceModel.getBalance(),
  ]);
  const {lessonCount, price} = FOUR_STUDENT_ROOM_TYPE;
  return credits.left < lessonCount && (wallet.totalBalance ?? 0) < price ? 1 : version;
}
