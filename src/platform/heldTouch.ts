import type {UseHeldTouch} from './heldTouch.types';

export const useHeldTouch: UseHeldTouch = () => undefined;
