import {getLocaleName} from '@/localization/catalogue';

/** Japanese forms number their fields in the order in which they are filled in. */
export const numbered = (position: number, text: string) => (getLocaleName() === 'ja' ? `${position}.${text}` : text);
