import type {ComponentProps} from 'react';
import {Text as NativeText} from 'react-native';
import {autoFont} from '../theme/fonts';

export type TextProps = ComponentProps<typeof NativeText> & {
  /** A heading that names the whole page. The others name parts of it. */
  isPageTitle?: boolean;
};

/**
 * Every text of the app, in the face of the language in use; `fontWeight: 'bold'` takes its bold one. The system's font
 * size does not scale it, since layouts follow the screen.
 */
export const Text = ({style, isPageTitle = false, ...props}: TextProps) => (
  <NativeText
    allowFontScaling={false}
    lineBreakStrategyIOS="hangul-word"
    style={[{fontFamily: autoFont().fontFamily}, style]}
    {...(props.role === 'heading' && {'aria-level': isPageTitle ? 1 : 2})}
    {...props}
  />
);
