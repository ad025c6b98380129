import type {RouteEntry} from '@/app/root/navigation';
import {NotBuiltPage} from '@/app/root/NotBuiltPage';

declare module '@/app/root/navigation' {
  interface Routes {
    TestPageV2: AnyParams;
  }
}

export const testV2Routes: RouteEntry[] = [{name: 'TestPageV2', component: NotBuiltPage}];
