import {CourseSeriesId, READING_SERIES} from '@/constants/courses';
import {APP_IDS} from '@/constants/subjects';
import {membershipDaysLeft} from '@/models/camp/campRules';
import {membershipModel} from '@/models/camp/membershipModel';
import {useModel} from '@/models/core/Model';
import {productSummaryModel} from '@/models/product/productSummaryModel';

/** Whether the child may open the picture books of a series. */
export function useCanRead(seriesId: CourseSeriesId) {
  const hasMembership = useModel(membershipModel, all => membershipDaysLeft(all[APP_IDS.READ_TRAINING_CAMP]) > 0);
  const hasCredits = useModel(productSummaryModel, ({trainingCamp: {left, frozen}}) => left + frozen > 0);
  const isAlwaysOpen = seriesId === CourseSeriesId.Evaluation || READING_SERIES.includes(seriesId);
  return isAlwaysOpen || hasMembership || hasCredits;
}
