import type {PageLanguage} from './pageLanguage.types';

export const pageLanguage: PageLanguage = {set: () => undefined};
