import {NotBuiltPage} from '@/app/components/kit/lazy-page/NotBuiltPage';
import type {RouteEntry} from '@/app/navigation/routeTable';

declare module '@/app/navigation/routeTable' {
  interface Routes {
    VideoVenuePage: AnyParams;
    VideoPage: AnyParams;
    ToDoListPage: AnyParams;
    BookVideoPage: AnyParams;
    BookVideoLevelPage: AnyParams;
    StarterTestPage: AnyParams;
  }
}

export const serviceRoutes: RouteEntry[] = [
  {name: 'VideoVenuePage', component: NotBuiltPage},
  // A child who swipes on to the next song shall not leave by it.
  {name: 'VideoPage', component: NotBuiltPage, options: {gestureEnabled: false}},
  {name: 'ToDoListPage', component: NotBuiltPage},
  {name: 'BookVideoPage', component: NotBuiltPage},
  {name: 'BookVideoLevelPage', component: NotBuiltPage},
  {name: 'StarterTestPage', component: NotBuiltPage},
];
