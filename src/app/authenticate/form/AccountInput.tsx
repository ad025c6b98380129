import type {StyleProp, ViewStyle} from 'react-native';
import {PillField} from '@/app/components/code-input/PillField';

type Props = {
  placeholder: string;
  value: string;
  onChangeText: (value: string) => void;
  style?: StyleProp<ViewStyle>;
};

/** An e-mail address or a phone number. */
export const AccountInput = ({onChangeText, ...props}: Props) => (
  <PillField
    {...props}
    // Keyboards add a blank to an address that they complete.
    onChangeText={value => onChangeText(value.trim())}
    maxLength={60}
    inputMode="email"
    autoComplete="username"
    autoCapitalize="none"
    spellCheck={false}
  />
);
