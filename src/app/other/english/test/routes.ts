import type {RouteEntry} from '@/app/root/navigation';
import {NotBuiltPage} from '@/app/root/NotBuiltPage';

declare module '@/app/root/navigation' {
  interface Routes {
    TestPage: AnyParams;
    TestTemplatePage: AnyParams;
  }
}

export const testRoutes: RouteEntry[] = [
  {name: 'TestPage', component: NotBuiltPage},
  {name: 'TestTemplatePage', component: NotBuiltPage},
];
