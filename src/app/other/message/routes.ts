import type {RouteEntry} from '@/app/root/navigation';
import {NotBuiltPage} from '@/app/root/NotBuiltPage';

declare module '@/app/root/navigation' {
  interface Routes {
    MessagePage: undefined;
    CustomerServiceChatPage: {
      /** The open connection of the message centre; without it the page opens its own. */
      channelId?: string;
      /** "autoSendMessage" sends `content` once. */
      type?: string;
      content?: string;
      /** Tells the service where the parent comes from. */
      source?: string;
    };
    /** With `initData` the message centre has loaded the notices. */
    SystemMessagePage: {initData?: boolean};
    WelfareMessagePage: {initData?: boolean};
  }
}

export const messageScreenList: RouteEntry[] = [
  {name: 'MessagePage', component: NotBuiltPage},
  {
    name: 'CustomerServiceChatPage',
    component: NotBuiltPage,
    links: {channelId: 'text?', type: 'text?', content: 'text?', source: 'text?'},
  },
  {name: 'SystemMessagePage', component: NotBuiltPage, links: {initData: 'flag?'}},
  {name: 'WelfareMessagePage', component: NotBuiltPage, links: {initData: 'flag?'}},
];
