import type {GestureResponderEvent} from 'react-native';
import {doubleTap} from '@/platform/doubleTap';
import {steadyMs} from '@/utils/clock';
import {toSceneScale} from '../style/createStyle';

/** Where a finger last came down, in units of the screen, and when. */
let press = {pageX: 0, pageY: 0, at: -Infinity};

/** An older press has nothing to do with what shows now. */
const RECENT_MS = 3000;
/** A pressed button reaches no further from the finger. */
const REACH = toSceneScale(48);

/** Belongs to the view that holds the whole app, as a question whether that wants the touch. */
export function notePress(touch: GestureResponderEvent) {
  const {pageX, pageY} = touch.nativeEvent;
  press = {pageX, pageY, at: steadyMs()};
  return doubleTap.isStray(touch);
}

/**
 * How far a box has to go up so that it lies clear of what was just pressed. None if there is no room above. `toStage` is
 * that of `useStagePoint`, as the box may lie on its side.
 */
export function riseAboveLastPress(top: number, height: number, toStage: (finger: typeof press) => {y: number}) {
  const {y} = toStage(press);
  const isOver = y + REACH > top && y - REACH < top + height;
  if (!isOver || steadyMs() - press.at > RECENT_MS) return 0;
  const rise = top + height - (y - REACH);
  return rise < top ? rise : 0;
}
