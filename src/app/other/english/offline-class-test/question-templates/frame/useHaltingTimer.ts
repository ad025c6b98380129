import {useEffect, useRef, useState} from 'react';
import {useTimer} from '@/app/components/kit/hooks/useTimer';
import {msSince, thisMoment, type Moment} from '@/utils/clock';

/** What was halted never follows at once: the child has just come back. */
const LEAST_MS = 100;

type Pending = {act: () => void; leftMs: number; since?: Moment};

/** As `useTimer`, but it stands still while `isHalted` and then runs for the rest of its time. */
export function useHaltingTimer(isHalted: boolean) {
  const timer = useTimer();
  const halted = useRef(isHalted);
  const [pending] = useState<{current?: Pending}>({});
  const [halting] = useState(() => {
    const run = () => {
      const next = pending.current;
      if (!next || halted.current) return;
      next.since = thisMoment();
      timer.start(() => {
        pending.current = undefined;
        next.act();
      }, next.leftMs);
    };
    return {
      run,
      start: (act: () => void, ms: number) => {
        timer.stop();
        pending.current = {act, leftMs: ms};
        run();
      },
      stop: () => {
        timer.stop();
        pending.current = undefined;
      },
    };
  });
  useEffect(() => {
    halted.current = isHalted;
    const next = pending.current;
    if (!isHalted) return halting.run();
    timer.stop();
    if (next?.since) next.leftMs = Math.max(next.leftMs - msSince(next.since), LEAST_MS);
  }, [isHalted, halting, pending, timer]);
  return halting;
}
