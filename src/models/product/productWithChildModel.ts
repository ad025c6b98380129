import {$api} from '../core/api';
import {Model} from '../core/Model';
import {path} from '../core/request';
import type {UserProduct} from './userProducts';

/** A lesson package with those that came with it. */
class ProductWithChildModel extends Model<object> {
  protected initialState = {};

  getProductWithChild = this.request((id: number) =>
    $api.get<UserProduct & {childStudentProducts?: readonly UserProduct[]}>(path`/s/my/products/main/${id}/withChild`, {
      needs: ['id'],
    }),
  );
}

export const productWithChildModel = new ProductWithChildModel();
