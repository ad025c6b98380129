import type {ComponentProps} from 'react';
import {TextInput as NativeTextInput} from 'react-native';
import {autoFont} from '../theme/fonts';

/** Every field that takes a text, in the face of the language in use. The system's font size does not scale it. */
export const TextInput = ({style, ...props}: ComponentProps<typeof NativeTextInput>) => (
  <NativeTextInput allowFontScaling={false} style={[{fontFamily: autoFont().fontFamily}, style]} {...props} />
);
