import {lazyPage} from '@/app/components/kit/lazy-page/lazyPage';
import type {RouteEntry} from '@/app/navigation/routeTable';

declare module '@/app/navigation/routeTable' {
  interface Routes {
    LoginPage: undefined;
    PasswordResetPage: {account?: string};
    RegisterPage: {mobile?: string};
    PasswordEditPage: undefined;
  }
}

export const AUTH_ROUTE_LIST: RouteEntry[] = [
  {name: 'LoginPage', component: lazyPage(() => import('./LoginPage').then(m => m.LoginPage))},
  {
    name: 'PasswordResetPage',
    component: lazyPage(() => import('./PasswordResetPage').then(m => m.PasswordResetPage)),
    links: {account: 'text?'},
  },
  {
    name: 'RegisterPage',
    component: lazyPage(() => import('./RegisterPage').then(m => m.RegisterPage)),
    links: {mobile: 'text?'},
  },
  {name: 'PasswordEditPage', component: lazyPage(() => import('./PasswordEditPage').then(m => m.PasswordEditPage))},
];
