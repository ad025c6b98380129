import type {RouteEntry} from '@/app/root/navigation';
import {NotBuiltPage} from '@/app/root/NotBuiltPage';

declare module '@/app/root/navigation' {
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
