import {theme} from '@/app/components/kit/theme/theme';
import {STARTER_LEVEL} from '@/constants/courses';

/** A theme course has a unit for each level. */
export const THEME_LEVELS = [
  {name: 'A', color: '#1AD099'},
  {name: 'B', color: theme.brandPrimary},
  {name: 'C', color: '#FE7B6C'},
];

/** The place of the level that suits a child. One without an English level is sent to the last. */
export function recommendedLevel(level: number = 0) {
  if (level === STARTER_LEVEL || level === 1) return 0;
  return level >= 2 && level <= 4 ? 1 : 2;
}
