import {getColor} from '@/utils/values';

/** A page under a bar in the colour that its promotion has chosen; white without one. */
export function coloredBar(title?: string, color?: string) {
  const inverse = Boolean(color);
  return {
    navBarProps: {title, inverse, backgroundColor: getColor(color)},
    statusBarProps: {barStyle: inverse ? 'light-content' : 'dark-content'},
  } as const;
}
