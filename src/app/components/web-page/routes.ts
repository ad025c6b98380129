import type {RouteEntry} from '@/app/navigation/routeTable';
import {lazyPage} from '../kit/lazy-page/lazyPage';

type Params = {url: string; title?: string; navBarColor?: string; pageName?: string};

declare module '@/app/navigation/routeTable' {
  interface Routes {
    WebPage: Params;
    /** What a page opens on top of itself. */
    WebPage2: Params;
  }
}

const component = lazyPage(() => import('./WebPage').then(m => m.WebPage));

const links = {url: 'text', title: 'text?', navBarColor: 'text?', pageName: 'text?'} as const;

export const WEB_ROUTE_LIST: RouteEntry[] = [
  {name: 'WebPage', component, links},
  {name: 'WebPage2', component, links},
];
