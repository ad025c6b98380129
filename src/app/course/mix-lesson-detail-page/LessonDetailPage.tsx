import {ComponentMiddleWare} from '@/app/components/subject/ComponentMiddleWare';
import type {Routes} from '@/app/root/navigation';
import {NotBuiltPage} from '@/app/root/NotBuiltPage';
import {EnglishLessonDetail} from '../english/lesson-detail-page/EnglishLessonDetail';

export type LessonDetailProps = Routes['LessonDetailPage'];

/** The page of a lesson, whatever its subject. */
export const LessonDetailPage = ComponentMiddleWare<LessonDetailProps>({
  english: EnglishLessonDetail,
  math: NotBuiltPage,
  art: NotBuiltPage,
  eloquence: NotBuiltPage,
  mathK12: NotBuiltPage,
  readSpeculative: NotBuiltPage,
});
