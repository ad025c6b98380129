import {RequestFailure} from './request';

/** Whether a request went well, for a caller that adds nothing to the message of a refusal. */
export const succeeded = (request: Promise<unknown>) =>
  request.then(
    () => true,
    (failure: unknown) => {
      if (failure instanceof RequestFailure) return false;
      throw failure;
    },
  );
