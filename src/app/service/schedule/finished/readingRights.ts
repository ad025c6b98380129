import {CourseSeriesId} from '@/constants/courses';
import {APP_IDS} from '@/constants/subjects';
import {membershipModel, type MembershipRecord} from '@/models/camp/membershipModel';
import {useModel} from '@/models/core/Model';
import {productSummaryModel} from '@/models/product/productSummaryModel';

/** Classes that are paid one by one. Their books stay open for ever. */
export const ONE_TO_ONE_READING: readonly CourseSeriesId[] = [
  CourseSeriesId.ReadBook1v1,
  CourseSeriesId.ReadBookSpell1,
  CourseSeriesId.ReadBookSpell2,
  CourseSeriesId.ReadBook1v1Starter,
];

/** By the service's clock. */
export const isMember = ({serverTime = 0, expiredAt = 0, trialExpiredAt = 0}: MembershipRecord = {}) =>
  serverTime > 0 && Math.max(expiredAt, trialExpiredAt) > serverTime;

/** Whether the child may open the picture books of a series. */
export function useCanRead(seriesId: CourseSeriesId) {
  const hasMembership = useModel(membershipModel, all => isMember(all[APP_IDS.READ_TRAINING_CAMP]));
  const hasCredits = useModel(productSummaryModel, ({trainingCamp: {left, frozen}}) => left + frozen > 0);
  const isAlwaysOpen = seriesId === CourseSeriesId.Evaluation || ONE_TO_ONE_READING.includes(seriesId);
  return isAlwaysOpen || hasMembership || hasCredits;
}
