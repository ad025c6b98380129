import {CourseSeriesId, READING_SERIES} from '@/constants/courses';
import {APP_IDS} from '@/constants/subjects';
import {membershipModel, type MembershipRecord} from '@/models/camp/membershipModel';
import {useModel} from '@/models/core/Model';
import {productSummaryModel} from '@/models/product/productSummaryModel';

/** By the service's clock. */
export const isMember = ({serverTime = 0, expiredAt = 0, trialExpiredAt = 0}: MembershipRecord = {}) =>
  serverTime > 0 && Math.max(expiredAt, trialExpiredAt) > serverTime;

/** Whether the child may open the picture books of a series. */
export function useCanRead(seriesId: CourseSeriesId) {
  const hasMembership = useModel(membershipModel, all => isMember(all[APP_IDS.READ_TRAINING_CAMP]));
  const hasCredits = useModel(productSummaryModel, ({trainingCamp: {left, frozen}}) => left + frozen > 0);
  const isAlwaysOpen = seriesId === CourseSeriesId.Evaluation || READING_SERIES.includes(seriesId);
  return isAlwaysOpen || hasMembership || hasCredits;
}
