import {useState} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {CountdownButton, type Countdown} from './CountdownButton';
import {PillField} from './PillField';

type Props = {
  placeholder: string;
  length: number;
  /** Whether a code can be asked for. */
  enable: boolean;
  countdownPlaceholder: string;
  style?: StyleProp<ViewStyle>;
  onChangeText: (value: string) => void;
  onSubmitEditing?: () => void;
  onPressSendCode: (countdown: Countdown) => void;
};

/** The code that was sent by SMS or e-mail, with the button that asks for it. */
export function CodeInput({length, enable, countdownPlaceholder, onChangeText, onPressSendCode, ...props}: Props) {
  const [value, setValue] = useState('');
  const change = (typed: string) => {
    setValue(typed);
    onChangeText(typed);
  };
  return (
    <PillField
      {...props}
      value={value}
      maxLength={length}
      inputMode="numeric"
      autoComplete="one-time-code"
      returnKeyType="done"
      onChangeText={change}
      after={<CountdownButton placeholder={countdownPlaceholder} enable={enable} onSend={onPressSendCode} />}
    />
  );
}
