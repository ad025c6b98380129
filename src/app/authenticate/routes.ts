import {lazyPage} from '@/app/root/lazyPage';
import type {RouteEntry} from '@/app/root/navigation';

declare module '@/app/root/navigation' {
  interface Routes {
    LoginPage: undefined;
  }
}

export const authRoutes: RouteEntry[] = [
  {name: 'LoginPage', component: lazyPage(() => import('./LoginPage').then(m => m.LoginPage))},
];
