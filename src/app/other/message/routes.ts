import type {RouteEntry} from '@/app/root/navigation';
import {NotBuiltPage} from '@/app/root/NotBuiltPage';

declare module '@/app/root/navigation' {
  interface Routes {
    MessagePage: AnyParams;
    CustomerServiceChatPage: AnyParams;
    SystemMessagePage: AnyParams;
    WelfareMessagePage: AnyParams;
  }
}

export const messageScreenList: RouteEntry[] = [
  {name: 'MessagePage', component: NotBuiltPage},
  {name: 'CustomerServiceChatPage', component: NotBuiltPage},
  {name: 'SystemMessagePage', component: NotBuiltPage},
  {name: 'WelfareMessagePage', component: NotBuiltPage},
];
