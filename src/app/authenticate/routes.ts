import {lazyPage} from '@/app/root/lazyPage';
import type {RouteEntry} from '@/app/root/navigation';
import {NotBuiltPage} from '@/app/root/NotBuiltPage';

declare module '@/app/root/navigation' {
  interface Routes {
    LoginPage: undefined;
    PasswordResetPage: AnyParams;
    RegisterPage: AnyParams;
    PasswordEditPage: AnyParams;
  }
}

export const AUTH_ROUTE_LIST: RouteEntry[] = [
  {name: 'LoginPage', component: lazyPage(() => import('./LoginPage').then(m => m.LoginPage))},
  {name: 'PasswordResetPage', component: NotBuiltPage},
  {name: 'RegisterPage', component: NotBuiltPage},
  {name: 'PasswordEditPage', component: NotBuiltPage},
];
