import type {RouteEntry} from '@/app/root/navigation';
import {NotBuiltPage} from '@/app/root/NotBuiltPage';

declare module '@/app/root/navigation' {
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
