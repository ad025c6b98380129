import type {RouteEntry} from '@/app/root/navigation';
import {NotBuiltPage} from '@/app/root/NotBuiltPage';

declare module '@/app/root/navigation' {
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
