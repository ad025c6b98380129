import {createStyle} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';
import {getColor} from '@/utils/values';

/** A page under a bar in the colour that its promotion has chosen; white without one. */
export function coloredBar(title?: string, color?: string) {
  const inverse = Boolean(color);
  return {
    navBarProps: {title, inverse, backgroundColor: getColor(color)},
    contentContainerStyle: styles.content,
    statusBarProps: {barStyle: inverse ? 'light-content' : 'dark-content'},
  } as const;
}

const styles = createStyle({content: {backgroundColor: theme.fill_base}});
