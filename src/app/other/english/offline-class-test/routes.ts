import {NotBuiltPage} from '@/app/components/kit/lazy-page/NotBuiltPage';
import type {RouteEntry} from '@/app/navigation/routeTable';

declare module '@/app/navigation/routeTable' {
  interface Routes {
    OfflineTestPage: AnyParams;
    OfflineTestTranslatePage: AnyParams;
    OfflineTestContentPage: AnyParams;
  }
}

export const offlineTestRoutes: RouteEntry[] = [
  {name: 'OfflineTestPage', component: NotBuiltPage},
  {name: 'OfflineTestTranslatePage', component: NotBuiltPage},
  {name: 'OfflineTestContentPage', component: NotBuiltPage},
];
