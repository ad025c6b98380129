import type {RefObject} from 'react';
import type {View} from 'react-native';

/**
 * Keeps a finger that drags something for the app. Without it a browser takes the finger for scrolling as soon as it
 * moves, and the drag ends; and it clicks on what the finger
 * lets go over. Phones need nothing.
 */
export type UseHeldTouch = (view: RefObject<View | null>, isHeld: boolean) => void;
