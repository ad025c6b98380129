import {BasePage} from '@/app/components/base-page/BasePage';
import {GoLoginPage} from '@/app/components/go-login-page/GoLoginPage';
import {ComponentMiddleWare} from '@/app/components/subject/ComponentMiddleWare';
import type {Routes} from '@/app/root/navigation';
import {NotBuiltPage} from '@/app/root/NotBuiltPage';
import {useIsLogin} from '@/models/passport/tokenModel';
import {EnglishLessonDetail} from '../english/lesson-detail-page/EnglishLessonDetail';

export type LessonDetailProps = Routes['LessonDetailPage'];

const SubjectLessonDetail = ComponentMiddleWare<LessonDetailProps>({
  english: EnglishLessonDetail,
  math: NotBuiltPage,
  art: NotBuiltPage,
  eloquence: NotBuiltPage,
  mathK12: NotBuiltPage,
  readSpeculative: NotBuiltPage,
});

/** The page of a lesson, whatever its subject. Links bring families here who have not signed in. */
export function LessonDetailPage(props: LessonDetailProps) {
  if (useIsLogin()) return <SubjectLessonDetail {...props} />;
  return (
    <BasePage showContent>
      <GoLoginPage />
    </BasePage>
  );
}
