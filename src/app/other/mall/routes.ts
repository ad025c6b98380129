import type {RouteEntry} from '@/app/root/navigation';
import {NotBuiltPage} from '@/app/root/NotBuiltPage';

declare module '@/app/root/navigation' {
  interface Routes {
    MallPage: AnyParams;
    GiftDetailPage: AnyParams;
    CoinRulePage: AnyParams;
    CoinDetailPage: AnyParams;
    FaqPage: AnyParams;
    ConfirmOrderPage: AnyParams;
    MyAddressPage: AnyParams;
    AddressEditPage: AnyParams;
    ExchangeResultPage: AnyParams;
    ExpressPage: AnyParams;
    ExpressDetailPage: AnyParams;
    FillExpressPage: AnyParams;
  }
}

export const mallRoutes: RouteEntry[] = [
  {name: 'MallPage', component: NotBuiltPage},
  {name: 'GiftDetailPage', component: NotBuiltPage},
  {name: 'CoinRulePage', component: NotBuiltPage},
  {name: 'CoinDetailPage', component: NotBuiltPage},
  {name: 'FaqPage', component: NotBuiltPage},
  {name: 'ConfirmOrderPage', component: NotBuiltPage},
  {name: 'MyAddressPage', component: NotBuiltPage},
  {name: 'AddressEditPage', component: NotBuiltPage},
  {name: 'ExchangeResultPage', component: NotBuiltPage},
  {name: 'ExpressPage', component: NotBuiltPage},
  {name: 'ExpressDetailPage', component: NotBuiltPage},
  {name: 'FillExpressPage', component: NotBuiltPage},
];
