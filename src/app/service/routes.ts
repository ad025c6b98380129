import {lazyPage} from '@/app/components/kit/lazy-page/lazyPage';
import {NotBuiltPage} from '@/app/components/kit/lazy-page/NotBuiltPage';
import type {RouteEntry} from '@/app/navigation/routeTable';

declare module '@/app/navigation/routeTable' {
  interface Routes {
    VideoVenuePage: AnyParams;
    VideoPage: AnyParams;
    ToDoListPage: undefined;
    /** Shows this level until the family has chosen another. */
    BookVideoPage: {courseId: number};
    BookVideoLevelPage: {courseId: number; changeLevel: (courseId: number) => void};
    StarterTestPage: AnyParams;
  }
}

export const serviceRoutes: RouteEntry[] = [
  {name: 'VideoVenuePage', component: NotBuiltPage},
  // A child who swipes on to the next song shall not leave by it.
  {name: 'VideoPage', component: NotBuiltPage, options: {gestureEnabled: false}},
  {
    name: 'ToDoListPage',
    component: lazyPage(() => import('./todo-list-page/ToDoListPage').then(m => m.ToDoListPage)),
  },
  {
    name: 'BookVideoPage',
    component: lazyPage(() => import('./book-video-page/BookVideoPage').then(m => m.BookVideoPage)),
    links: {courseId: 'number'},
  },
  {
    name: 'BookVideoLevelPage',
    component: lazyPage(() => import('./book-video-page/BookVideoLevelPage').then(m => m.BookVideoLevelPage)),
    links: false,
  },
  {name: 'StarterTestPage', component: NotBuiltPage},
];
