import type {DoubleTap} from './doubleTap.types';

/** Nobody has seen a page sooner. */
const UNSEEN_MS = 300;
/** The second tap comes down no further from the first. */
const REACH = 48;

let openedAt = -Infinity;
let last = {x: 0, y: 0, at: -Infinity};

export const doubleTap: DoubleTap = {
  noteNewPage: () => {
    openedAt = performance.now();
  },
  isStray: ({nativeEvent: {pageX: x, pageY: y}}) => {
    const at = performance.now();
    const isNear = Math.hypot(x - last.x, y - last.y) < REACH;
    if (isNear && last.at < openedAt && at - openedAt < UNSEEN_MS) return true;
    last = {x, y, at};
    return false;
  },
};
