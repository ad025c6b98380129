import {RequestFailure} from '@/models/core/request';
import {Toast} from './Toast';

/** Tells the parent why a request failed that shows nothing of its own: `request.catch(toastFailure)`. */
export function toastFailure(failure: unknown) {
  if (!(failure instanceof RequestFailure)) throw failure;
  if (!failure.isCancelled) Toast.show(failure.message);
}
