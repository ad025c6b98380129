import {useCallback, useRef} from 'react';
import {useSignInCount} from '@/models/core/signIn';

/**
 * For a press that sends several things in a row: after a failure the next press repeats only what has not succeeded.
 * What the parent has changed meanwhile is sent again, and everything for another child.
 *
 * const step = useSteps();
 * await step('profile', fields, () => userModel.updateInfo(fields));
 * await step('subject', appId, () => userModel.activateSubject(appId));
 */
export function useSteps() {
  const signIn = useSignInCount();
  const done = useRef(new Map<string, {input: string; result: unknown}>());
  return useCallback(
    async <Result>(name: string, sent: unknown, send: () => Promise<Result>): Promise<Result> => {
      const input = JSON.stringify([signIn, sent]);
      const earlier = done.current.get(name);
      if (earlier?.input === input) return earlier.result as Result;
      const result = await send();
      done.current.set(name, {input, result});
      return result;
    },
    [signIn],
  );
}
