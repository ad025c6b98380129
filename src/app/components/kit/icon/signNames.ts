import {chain, type Texts} from '@/localization/catalogue';

/** What is read aloud for an icon that stands without a word. */
export const signName = (sign: keyof Texts['signs']) => chain.signs[sign];
