import {useEffect, useState} from 'react';

type Timer = ReturnType<typeof setInterval>;

/** Several timers that end together, at the latest with the component. For one alone there is `useTimer`. */
export function useTimers() {
  const [timers] = useState(() => {
    const running = new Set<Timer>();
    const keep = (timer: Timer) => void running.add(timer);
    return {
      after: (ms: number, act: () => void) => keep(setTimeout(act, ms)),
      every: (ms: number, act: () => void) => keep(setInterval(act, ms)),
      clear: () => {
        running.forEach(clearInterval);
        running.clear();
      },
    };
  });
  useEffect(() => timers.clear, [timers]);
  return timers;
}
