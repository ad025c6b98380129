import type {ApiRequest, Success} from './request';

type Call = Pick<ApiRequest<unknown>, 'call' | 'part' | 'newestOnly' | 'inOrder'>;

/** Tells which answers of an action come too late, as its requests' `newestOnly` and `inOrder` ask for. */
export class AnswerOrder {
  private readonly parts: Record<string, {asked: number; answered: number} | undefined> = {};

  private of = ({part = ''}: Call) => (this.parts[part] ??= {asked: 0, answered: 0});

  noteAsked(request: Call) {
    this.of(request).asked = request.call;
  }

  noteAnswered(result: Success<unknown>) {
    // What comes from memory is older than an answer that is still on its way.
    if (result.isCached) return;
    const calls = this.of(result);
    calls.answered = Math.max(calls.answered, result.call);
  }

  isTooLate(request: Call) {
    const {asked, answered} = this.of(request);
    return (request.newestOnly && request.call < asked) || (request.inOrder && request.call < answered);
  }
}
