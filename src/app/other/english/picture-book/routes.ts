import {NotBuiltPage} from '@/app/components/kit/lazy-page/NotBuiltPage';
import type {RouteEntry} from '@/app/navigation/routeTable';

declare module '@/app/navigation/routeTable' {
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
