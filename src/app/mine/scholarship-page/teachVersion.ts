import {BUSINESS_ENTITY_IDS} from '@/constants/businessEntities';
import {FOUR_STUDENT_ROOM_TYPE, TeachVersion} from '@/constants/roomTypes';
import {ExchangeCourse} from '@/constants/scholarship';
import {APP_IDS} from '@/constants/subjects';
import {productSummaryModel} from '@/models/product/productSummaryModel';
import {walletBalanceModel} from '@/models/product/walletBalanceModel';
import {userModel} from '@/models/user/userModel';
import type {ExchangeChoice} from './exchangeRules';

/**
 * The teaching version of the lessons to come. Only the general course in classes of four has several. A family that
 * can't pay for a class with a foreign teacher gets lessons with Chinese ones.
 */
export async function loadTeachVersion({appId, courseId}: ExchangeChoice) {
  if (appId !== APP_IDS.ENGLISH || courseId !== ExchangeCourse.GeneralForFour) return 0;
  const {version = 0} = (await userModel.getUserInfo(true)).response;
  if (version !== TeachVersion.AllTeachers) return version;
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
  return credits.left < lessonCount && (wallet.totalBalance ?? 0) < price ? TeachVersion.ChineseTeachers : version;
}
