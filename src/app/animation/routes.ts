import type {RouteEntry} from '@/app/root/navigation';
import {NotBuiltPage} from '@/app/root/NotBuiltPage';

declare module '@/app/root/navigation' {
  interface Routes {
    VideoListPage: AnyParams;
    AnimationLessonListPage: AnyParams;
  }
}

export const animationRoutes: RouteEntry[] = [
  {name: 'VideoListPage', component: NotBuiltPage},
  {name: 'AnimationLessonListPage', component: NotBuiltPage},
];
