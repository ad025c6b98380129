import type {KeyFocus} from './keyFocus.types';

/** Phones move the focus of their keys themselves. */
export const keyFocus: KeyFocus = {isInUse: () => false, moveInto: () => undefined};
