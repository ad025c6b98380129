import {network} from '@/platform/network';
import type {NetworkState} from '@/platform/network.types';

const FIRST_WAIT_MS = 2000;
const LONGEST_WAIT_MS = 60_000;

/**
 * For what has had no answer: runs it again soon, then less and less often, and at once when the phone is connected anew.
 * Goes on until the returned call.
 */
export function keepTrying(run: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  const wait = (ms: number) => {
    timer = setTimeout(() => {
      run();
      wait(Math.min(2 * ms, LONGEST_WAIT_MS));
    }, ms);
  };
  wait(FIRST_WAIT_MS);
  let last: NetworkState | undefined;
  const forget = network.onChange(state => {
    // Phones also report that the signal is stronger or weaker.
    const isSame = state.isConnected === last?.isConnected && state.isWifi === last.isWifi;
    last = state;
    if (isSame || !state.isConnected) return;
    clearTimeout(timer);
    run();
    wait(FIRST_WAIT_MS);
  });
  return () => {
    clearTimeout(timer);
    forget();
  };
}
