import type {RouteEntry} from '@/app/root/navigation';
import {NotBuiltPage} from '@/app/root/NotBuiltPage';

declare module '@/app/root/navigation' {
  interface Routes {
    CancellationPage: AnyParams;
    CancellationImportantTipsPage: AnyParams;
    CancellationPropertyListPage: AnyParams;
    CancellationPropertyDetailPage: AnyParams;
    CancellationPropertyCancellationPage: AnyParams;
    CancellationSecurityVerifyPage: AnyParams;
    CancellationSecurityVerifyResultPage: AnyParams;
  }
}

export const CANCELLATION_ROUTE_LIST: RouteEntry[] = [
  {name: 'CancellationPage', component: NotBuiltPage},
  {name: 'CancellationImportantTipsPage', component: NotBuiltPage},
  {name: 'CancellationPropertyListPage', component: NotBuiltPage},
  {name: 'CancellationPropertyDetailPage', component: NotBuiltPage},
  {name: 'CancellationPropertyCancellationPage', component: NotBuiltPage},
  {name: 'CancellationSecurityVerifyPage', component: NotBuiltPage},
  {name: 'CancellationSecurityVerifyResultPage', component: NotBuiltPage},
];
