import type {RouteEntry} from '@/app/root/navigation';
import {NotBuiltPage} from '@/app/root/NotBuiltPage';

declare module '@/app/root/navigation' {
  interface Routes {
    PictureBookPage: AnyParams;
    PictureBookCoverPage: AnyParams;
    PictureBookContentPage: AnyParams;
    PictureBookFinishedPage: AnyParams;
    PictureBookWordPage: AnyParams;
  }
}

export const pictureBookRoutes: RouteEntry[] = [
  {name: 'PictureBookPage', component: NotBuiltPage},
  {name: 'PictureBookCoverPage', component: NotBuiltPage},
  {name: 'PictureBookContentPage', component: NotBuiltPage},
  {name: 'PictureBookFinishedPage', component: NotBuiltPage},
  {name: 'PictureBookWordPage', component: NotBuiltPage},
];
