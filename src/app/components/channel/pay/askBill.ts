import {RequestFailure} from '@/models/core/request';
import {channelModel, PAID_BILL} from '@/models/payment/channelModel';

/** A sign-in that has to be renewed first, and a service that had no time. */
const UNDECIDED = [401, 408, 429];

/** Whether the service has said no. Everything else that goes wrong, such as a gateway's page, leaves open what it did. */
export function isRefusal(failure: unknown) {
  const {httpStatus: status = 0} = failure instanceof RequestFailure ? failure : {};
  return status >= 400 && status < 500 && !UNDECIDED.includes(status);
}

type BillState = 'paid' | 'unpaid' | 'unknown';

export const askBill = (billId: number): Promise<BillState> =>
  channelModel.fetchOrder(billId).then(
    ({response}) => (response.status === PAID_BILL ? 'paid' : 'unpaid'),
    failure => (isRefusal(failure) ? 'unpaid' : 'unknown'),
  );
