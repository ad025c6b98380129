import type {ComponentProps} from 'react';
import {Text as NativeText} from 'react-native';
import {autoFont} from '../theme/fonts';

export type TextProps = ComponentProps<typeof NativeText>;

/**
 * Every text of the app, in the face of the language in use; `fontWeight: 'bold'` takes its bold one. The system's font
 * size does not scale it, since layouts follow the screen.
 */
export const Text = ({style, ...props}: TextProps) => (
  <NativeText
    allowFontScaling={false}
    lineBreakStrategyIOS="hangul-word"
    style={[{fontFamily: autoFont().fontFamily}, style]}
    {...props}
  />
);
