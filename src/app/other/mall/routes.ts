import type {RouteEntry} from '@/app/root/navigation';
import {NotBuiltPage} from '@/app/root/NotBuiltPage';
import type {GiftRecord} from '@/models/mall/records';

declare module '@/app/root/navigation' {
  interface Routes {
    MallPage: undefined;
    GiftDetailPage: {id: number};
    CoinRulePage: undefined;
    CoinDetailPage: undefined;
    FaqPage: undefined;
    ConfirmOrderPage: {
      giftDetail: GiftRecord;
      skuId: number;
      /** 0 for a gift without options. */
      optionId: number;
      amount: number;
    };
    /** With `setAddressId` a tap on an address picks it. */
    MyAddressPage: {setAddressId?: (addressId: number) => void};
    /** Without an id, or with 0, a new address. */
    AddressEditPage: {addressId?: number};
    ExchangeResultPage: undefined;
    ExpressPage: undefined;
    ExpressDetailPage: AnyParams;
    FillExpressPage: AnyParams;
  }
}

export const mallRoutes: RouteEntry[] = [
  {name: 'MallPage', component: NotBuiltPage},
  {name: 'GiftDetailPage', component: NotBuiltPage, links: {id: 'number'}},
  {name: 'CoinRulePage', component: NotBuiltPage},
  {name: 'CoinDetailPage', component: NotBuiltPage},
  {name: 'FaqPage', component: NotBuiltPage},
  {name: 'ConfirmOrderPage', component: NotBuiltPage, links: false},
  {name: 'MyAddressPage', component: NotBuiltPage},
  {name: 'AddressEditPage', component: NotBuiltPage, links: {addressId: 'number?'}},
  {name: 'ExchangeResultPage', component: NotBuiltPage},
  {name: 'ExpressPage', component: NotBuiltPage},
  {name: 'ExpressDetailPage', component: NotBuiltPage},
  {name: 'FillExpressPage', component: NotBuiltPage},
];
