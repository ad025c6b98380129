import {useNavigationState} from '@react-navigation/native';
import {BasePage} from '@/app/components/base-page/BasePage';
import noCourses from '@/art/empty/no-courses.svg';
import {getLocaleName, useText} from '@/localization/catalogue';

/** Stands where a feature is still being built. */
export function NotBuiltPage() {
  useText();
  const isTab = useNavigationState(({type}) => type === 'tab');
  const emptyTitle = getLocaleName() === 'zh' ? '这里正在建设中' : 'We’re still building this';
  return <BasePage hideNavBar={isTab} showEmpty emptyPageProps={{emptyTitle, image: noCourses}} />;
}
