import {BasePage} from '../../kit/base-page/BasePage';
import {GoLoginPage} from './GoLoginPage';

/** For those who come by a link and have not signed in. */
export const GuestPage = ({title}: {title: string}) => (
  <BasePage showContent navBarProps={{title}}>
    <GoLoginPage />
  </BasePage>
);
