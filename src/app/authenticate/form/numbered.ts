import {isJa} from '@/localization/language';

/** Japanese forms number their fields in the order in which they are filled in. */
export const numbered = (position: number, text: string) => (isJa() ? `${position}.${text}` : text);
