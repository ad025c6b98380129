import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';

type Coins = {
  /** Earned in all. */
  totalGet: number;
  totalLeft: number;
};

class MyCoinModel extends SignedInModel<Coins> {
  protected initialState = {totalGet: 0, totalLeft: 0};

  getMyCoin = this.request(
    () => $api.get<Coins>('/s/tcoins/conis', {needs: ['totalLeft'], inOrder: true}),
    (_, {response: {totalGet, totalLeft}}) => ({totalGet, totalLeft}),
  );
}

export const myCoinModel = new MyCoinModel();
