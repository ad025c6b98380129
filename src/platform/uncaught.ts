import type {OnUncaught} from './uncaught.types';

type Rejections = {allRejections: boolean; onUnhandled: (id: number, error: unknown) => void};
type Engine = {HermesInternal?: {enablePromiseRejectionTracker?: (options: Rejections) => void}};

export const onUncaught: OnUncaught = listener => {
  const handle = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    listener(error);
    handle(error, isFatal);
  });
  const engine = (globalThis as Engine).HermesInternal;
  engine?.enablePromiseRejectionTracker?.({allRejections: true, onUnhandled: (_, error) => listener(error)});
};
