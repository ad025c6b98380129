import {EnglishSpecialPracticeCourseId} from '@/constants/courses';
import {MathModules} from './MathModules';

/** Practice that every child of the newer math courses can book. */
export const SpecialPracticeLessonList = () => (
  <MathModules withoutAppointmentLimit courseId={EnglishSpecialPracticeCourseId} />
);
