import {NotBuiltPage} from '@/app/components/kit/lazy-page/NotBuiltPage';
import {lazyPage} from '@/app/components/kit/lazy-page/lazyPage';
import type {RouteEntry} from '@/app/navigation/routeTable';

declare module '@/app/navigation/routeTable' {
  interface Routes {
    /** Without a lesson it is the one that was loaded last. */
    PreparationPage: {lessonId?: number};
    /** Without a lesson it is the one that was loaded last. */
    StepVideoPage: {lessonId?: number};
    SubmitPage: AnyParams;
    CommentsPage: AnyParams;
  }
}

export const artRoutes: RouteEntry[] = [
  {
    name: 'PreparationPage',
    component: lazyPage(() => import('./preparation-page/PreparationPage').then(m => m.PreparationPage)),
    links: {lessonId: 'number?'},
  },
  {
    name: 'StepVideoPage',
    component: lazyPage(() => import('./step-video-page/StepVideoPage').then(m => m.StepVideoPage)),
    links: {lessonId: 'number?'},
  },
  {name: 'SubmitPage', component: NotBuiltPage},
  {name: 'CommentsPage', component: NotBuiltPage},
];
