import type {RouteEntry} from '@/app/root/navigation';
import {NotBuiltPage} from '@/app/root/NotBuiltPage';

declare module '@/app/root/navigation' {
  interface Routes {
    WebPage: AnyParams;
    WebPage2: AnyParams;
  }
}

export const WEB_ROUTE_LIST: RouteEntry[] = [
  {name: 'WebPage', component: NotBuiltPage},
  {name: 'WebPage2', component: NotBuiltPage},
];
