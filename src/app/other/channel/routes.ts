import type {RouteEntry} from '@/app/root/navigation';
import {NotBuiltPage} from '@/app/root/NotBuiltPage';

declare module '@/app/root/navigation' {
  interface Routes {
    ChannelProductListPage: AnyParams;
    ChannelPayPage: AnyParams;
    HwTwentyPercentDiscountPage: AnyParams;
    PayPage: AnyParams;
    PayPageService: AnyParams;
  }
}

export const channelRoutes: RouteEntry[] = [
  {name: 'ChannelProductListPage', component: NotBuiltPage},
  {name: 'ChannelPayPage', component: NotBuiltPage},
  {name: 'HwTwentyPercentDiscountPage', component: NotBuiltPage},
  {name: 'PayPage', component: NotBuiltPage},
  {name: 'PayPageService', component: NotBuiltPage},
];
