import {NotBuiltPage} from '@/app/components/kit/lazy-page/NotBuiltPage';
import type {RouteEntry} from '@/app/navigation/routeTable';

declare module '@/app/navigation/routeTable' {
  interface Routes {
    OfflineHomeworkPage: AnyParams;
    WorksWallPage: AnyParams;
    WorkDetailPage: AnyParams;
  }
}

export const offlineHomeworkRoutes: RouteEntry[] = [
  {name: 'OfflineHomeworkPage', component: NotBuiltPage},
  {name: 'WorksWallPage', component: NotBuiltPage},
  {name: 'WorkDetailPage', component: NotBuiltPage},
];
