import {Text as NativeText, type TextProps} from 'react-native';

/** Every text of the app. The system's font size does not scale it, since layouts follow the screen. */
export const Text = (props: TextProps) => <NativeText allowFontScaling={false} {...props} />;
