import {APP_IDS} from '@/constants/subjects';
import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';
import type {UserProduct} from './userProducts';

type ProductList = {total?: number; result: UserProduct[]};

/** The family's lesson packages, as they were asked for last. */
class ProductListModel extends SignedInModel<ProductList> {
  protected initialState: ProductList = {result: []};

  getProductList = this.request(
    (page: number = 1, pageSize: number = 100, appIds: readonly APP_IDS[] = [APP_IDS.ALL]) =>
      $api.get<ProductList>('/s/my/products/main', {
        needs: ['result'],
        query: {page, pageSize, appIds: appIds.join(',')},
      }),
    (_, {response}) => response,
  );
}

export const productListModel = new ProductListModel();
