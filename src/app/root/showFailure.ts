import {Alert} from '@/app/components/kit/alert/Alert';
import {Toast} from '@/app/components/kit/toast/Toast';
import {ApiShowType, type RequestFailure} from '@/models/core/request';

/** Tells the parent of a failed request, in a dialog or a short message, as the request asked for. */
export function showFailure({message, request}: RequestFailure) {
  if (request.showType === ApiShowType.Modal) Alert.show({content: message});
  else Toast.show(message);
}
