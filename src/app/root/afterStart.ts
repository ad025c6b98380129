/** The first screen has the phone and the network to itself for so long. */
const FIRST_SCREEN_MS = 1500;

/** For effects: runs what the first screen doesn't need a moment later. */
export function afterStart(run: () => void) {
  const timer = setTimeout(run, FIRST_SCREEN_MS);
  return () => clearTimeout(timer);
}
