import {useNavigationState} from '@react-navigation/native';
import noCourses from '@/art/empty/no-courses.svg';
import {useText} from '@/localization/catalogue';
import {isZh} from '@/localization/language';
import {BasePage} from '../base-page/BasePage';

/** Stands where a feature is still being built. */
export function NotBuiltPage() {
  useText();
  const isTab = useNavigationState(({type}) => type === 'tab');
  const emptyTitle = isZh() ? '这里正在建设中' : 'We’re still building this';
  return <BasePage hideNavBar={isTab} showEmpty emptyPageProps={{emptyTitle, image: noCourses}} />;
}
