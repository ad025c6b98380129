import {RequestFailure} from '@/models/core/request';
import {channelModel, PAID_BILL} from '@/models/payment/channelModel';

/**
 * Whether the service has said no. Everything else that goes wrong leaves open what it did: no answer, or a sign-in that
 * has to be renewed first.
 */
export const isRefusal = (failure: unknown) =>
  failure instanceof RequestFailure && !failure.isUnanswered && !failure.isCancelled && failure.httpStatus !== 401;

export type BillState = 'paid' | 'unpaid' | 'unknown';

export const askBill = (billId: number): Promise<BillState> =>
  channelModel.fetchOrder(billId).then(
    ({response}) => (response.status === PAID_BILL ? 'paid' : 'unpaid'),
    failure => (isRefusal(failure) ? 'unpaid' : 'unknown'),
  );
