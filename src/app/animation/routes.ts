import {lazyPage} from '@/app/components/kit/lazy-page/lazyPage';
import type {RouteEntry} from '@/app/navigation/routeTable';
import type {AnimationType} from '@/constants/animation';

declare module '@/app/navigation/routeTable' {
  interface Routes {
    /** A free list of songs. */
    VideoListPage: {type?: AnimationType; title?: string};
    AnimationLessonListPage: {courseId: number; type: AnimationType; title?: string};
  }
}

export const animationRoutes: RouteEntry[] = [
  {
    name: 'VideoListPage',
    component: lazyPage(() => import('./video-list-page/VideoListPage').then(m => m.VideoListPage)),
    links: {type: 'number?', title: 'text?'},
  },
  {
    name: 'AnimationLessonListPage',
    component: lazyPage(() =>
      import('./lesson-list-page/AnimationLessonListPage').then(m => m.AnimationLessonListPage),
    ),
    links: {courseId: 'number', type: 'number', title: 'text?'},
  },
];
