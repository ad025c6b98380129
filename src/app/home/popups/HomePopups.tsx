import {HomeActivityModals} from './HomeActivityModals';
import {PopupHomeBanners} from './PopupHomeBanners';

/** What the pop-up configuration adds to the home tab. */
export const HomePopups = () => (
  <>
    <HomeActivityModals />
    <PopupHomeBanners />
  </>
);
