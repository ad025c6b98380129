import type {SetInert} from './inert.types';

export const setInert: SetInert = (view, isInert) => {
  (view as unknown as HTMLElement | null)?.toggleAttribute('inert', isInert);
};
