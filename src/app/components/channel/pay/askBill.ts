import {RequestFailure} from '@/models/core/request';
import {channelModel, PAID_BILL} from '@/models/payment/channelModel';

/** Whether the service has said nothing about what it was asked. A sign-in that has to be renewed first is no answer. */
export const isWithoutAnswer = (failure: unknown) =>
  failure instanceof RequestFailure && (failure.isUnanswered || failure.httpStatus === 401);

export type BillState = 'paid' | 'unpaid' | 'unknown';

export const askBill = (billId: number): Promise<BillState> =>
  channelModel.fetchOrder(billId).then(
    ({response}) => (response.status === PAID_BILL ? 'paid' : 'unpaid'),
    failure => (isWithoutAnswer(failure) ? 'unknown' : 'unpaid'),
  );
