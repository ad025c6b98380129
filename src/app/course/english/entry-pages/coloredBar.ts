import {createStyle} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';
import {getColor} from '@/utils/values';

/** The props of a page whose bar has the colour of a promotion, or is white without one. */
export function coloredBar(title?: string, color?: string) {
  const inverse = Boolean(color);
  return {
    navBarProps: {title, inverse, backgroundColor: getColor(color)},
    contentContainerStyle: styles.content,
    statusBarProps: {barStyle: inverse ? 'light-content' : 'dark-content'},
  } as const;
}

const styles = createStyle({content: {backgroundColor: theme.fill_base}});
