import {NotBuiltPage} from '@/app/components/kit/lazy-page/NotBuiltPage';
import type {RouteEntry} from '@/app/navigation/routeTable';

declare module '@/app/navigation/routeTable' {
  interface Routes {
    TestPageV2: AnyParams;
  }
}

export const testV2Routes: RouteEntry[] = [{name: 'TestPageV2', component: NotBuiltPage}];
