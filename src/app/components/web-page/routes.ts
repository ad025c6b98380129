import {lazyPage} from '@/app/root/lazyPage';
import type {RouteEntry} from '@/app/root/navigation';

type Params = {url: string; title?: string; navBarColor?: string; pageName?: string};

declare module '@/app/root/navigation' {
  interface Routes {
    WebPage: Params;
    /** What a page opens on top of itself. */
    WebPage2: Params;
  }
}

const component = lazyPage(() => import('./WebPage').then(m => m.WebPage));

export const WEB_ROUTE_LIST: RouteEntry[] = [
  {name: 'WebPage', component},
  {name: 'WebPage2', component},
];
