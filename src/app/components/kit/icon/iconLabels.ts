import {chain, type Texts} from '@/localization/catalogue';

/** What is read aloud for an icon that stands without a word. */
export const iconLabel = (icon: keyof Texts['iconLabels']) => chain.iconLabels[icon];
