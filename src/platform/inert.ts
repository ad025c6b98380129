import type {SetInert} from './inert.types';

/** Phones know no such thing: screen readers go by the view's `aria-hidden`. */
export const setInert: SetInert = () => undefined;
