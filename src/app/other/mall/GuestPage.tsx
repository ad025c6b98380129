import {BasePage} from '@/app/components/base-page/BasePage';
import {GoLoginPage} from '@/app/components/go-login-page/GoLoginPage';

/** For those who come by a link and have not signed in. */
export const GuestPage = ({title}: {title: string}) => (
  <BasePage showContent navBarProps={{title}}>
    <GoLoginPage />
  </BasePage>
);
