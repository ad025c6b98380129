import {steadyMs} from '@/utils/clock';

/** Where a finger last came down, in units of the screen, and when. */
export const lastPress = {y: 0, at: 0};

export function notePress({nativeEvent}: {nativeEvent: {pageY: number}}) {
  lastPress.y = nativeEvent.pageY;
  lastPress.at = steadyMs();
  return false;
}
