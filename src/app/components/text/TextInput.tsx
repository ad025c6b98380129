import {TextInput as NativeTextInput, type TextInputProps} from 'react-native';

/** Every field that takes a text. The system's font size does not scale it. */
export const TextInput = (props: TextInputProps) => <NativeTextInput allowFontScaling={false} {...props} />;
