import {$api} from '../core/api';
import type {Paged} from '../core/paged';
import {SignedInModel} from '../passport/SignedInModel';
import type {CashConsumptionRecord} from './cashRecords';

/** What the family's wallet has paid for. */
class CashConsumptionModel extends SignedInModel<Paged<CashConsumptionRecord>> {
  protected initialState: Paged<CashConsumptionRecord> = {page: 1, pageSize: 10, total: 0, result: []};

  manage = this.request(
    (query: {page: number; pageSize: number}) =>
      $api.get<Paged<CashConsumptionRecord>>('/s/cashBilling/my/consumptions', {
        needs: ['result'],
        newestOnly: true,
        query,
      }),
    (_, {response}) => response,
  );
}

export const cashConsumptionModel = new CashConsumptionModel();
