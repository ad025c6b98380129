import type {ApiRequest, Success} from './request';

type Call = Pick<ApiRequest<unknown>, 'call' | 'part' | 'newestOnly' | 'inOrder'>;

/** Tells which replies of an action come too late, by the `newestOnly` and `inOrder` of its requests. */
export class ReplyOrder {
  /** By part of the model: the number of the last call, and that of the newest call with a reply. */
  private readonly parts: Record<string, {lastCall: number; repliedCall: number} | undefined> = {};

  private callsOf = ({part = ''}: Call) => (this.parts[part] ??= {lastCall: 0, repliedCall: 0});

  noteCall(request: Call) {
    this.callsOf(request).lastCall = request.call;
  }

  noteReply(result: Success<unknown>) {
    // A cached reply is older than one that is still on its way.
    if (result.isCached) return;
    const calls = this.callsOf(result);
    calls.repliedCall = Math.max(calls.repliedCall, result.call);
  }

  isTooLate(request: Call) {
    const {lastCall, repliedCall} = this.callsOf(request);
    return (request.newestOnly && request.call < lastCall) || (request.inOrder && request.call < repliedCall);
  }
}
