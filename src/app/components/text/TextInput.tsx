import type {ComponentProps} from 'react';
import {TextInput as NativeTextInput} from 'react-native';

/** Every field that takes a text. The system's font size does not scale it. */
export const TextInput = (props: ComponentProps<typeof NativeTextInput>) => (
  <NativeTextInput allowFontScaling={false} {...props} />
);
