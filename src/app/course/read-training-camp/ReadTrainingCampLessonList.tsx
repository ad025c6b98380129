import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {CourseSeriesId} from '@/constants/courses';
import {useText} from '@/localization/catalogue';
import type {LessonListProps} from '../lesson-list-page/LessonListPage';
import {PhonicsDailyCampPage} from './PhonicsDailyCampPage';
import {ReadCampPage} from './ReadCampPage';

/** The camps of the reading subject. */
export function ReadTrainingCampLessonList({seriesId, campId = 0}: LessonListProps) {
  const {readTrainingCamp} = useText().course;
  if (seriesId === CourseSeriesId.PhonicsDaily) return <PhonicsDailyCampPage campId={campId} />;
  if (seriesId === CourseSeriesId.ReadTrainingCamp) return <ReadCampPage />;
  return <BasePage showEmpty navBarProps={{title: readTrainingCamp}} />;
}
