import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';

type CoinExecutionForce = {coinSum?: number; level?: number};

/** The coins that the child's diligence had earned when a class ended. */
class CoinExecutionForceModel extends SignedInModel<CoinExecutionForce> {
  protected initialState: CoinExecutionForce = {coinSum: 0, level: 0};

  getCoinExecutionForce = this.request(
    (lessonTime: number) => $api.get<CoinExecutionForce>('/s/tcoins/coins/executionForce', {query: {lessonTime}}),
    (_, {response}) => response,
  );
}

export const coinExecutionForceModel = new CoinExecutionForceModel();
