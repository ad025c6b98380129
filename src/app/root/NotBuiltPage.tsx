import {useNavigationState} from '@react-navigation/native';
import {BasePage} from '@/app/components/base-page/BasePage';
import noCourses from '@/art/empty/no-courses.svg';
import {useText} from '@/localization/catalogue';
import {isZh} from '@/localization/language';

/** Stands where a feature is still being built. */
export function NotBuiltPage() {
  useText();
  const isTab = useNavigationState(({type}) => type === 'tab');
  const emptyTitle = isZh() ? '这里正在建设中' : 'We’re still building this';
  return <BasePage hideNavBar={isTab} showEmpty emptyPageProps={{emptyTitle, image: noCourses}} />;
}
