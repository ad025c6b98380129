import {NotBuiltPage} from '@/app/components/kit/lazy-page/NotBuiltPage';
import type {RouteEntry} from '@/app/navigation/routeTable';

declare module '@/app/navigation/routeTable' {
  interface Routes {
    PreparationPage: AnyParams;
    StepVideoPage: AnyParams;
    SubmitPage: AnyParams;
    CommentsPage: AnyParams;
  }
}

export const artRoutes: RouteEntry[] = [
  {name: 'PreparationPage', component: NotBuiltPage},
  {name: 'StepVideoPage', component: NotBuiltPage},
  {name: 'SubmitPage', component: NotBuiltPage},
  {name: 'CommentsPage', component: NotBuiltPage},
];
