import {NotBuiltPage} from '@/app/components/kit/lazy-page/NotBuiltPage';
import type {RouteEntry} from '@/app/navigation/routeTable';

declare module '@/app/navigation/routeTable' {
  interface Routes {
    VideoListPage: AnyParams;
    AnimationLessonListPage: AnyParams;
  }
}

export const animationRoutes: RouteEntry[] = [
  {name: 'VideoListPage', component: NotBuiltPage},
  {name: 'AnimationLessonListPage', component: NotBuiltPage},
];
