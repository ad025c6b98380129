import type {KeyFocus} from './keyFocus.types';

export const keyFocus: KeyFocus = {
  isInUse: () => document.activeElement?.matches(':focus-visible') ?? false,
  moveInto: view => (view as unknown as HTMLElement).querySelector('button')?.focus({preventScroll: true}),
};
