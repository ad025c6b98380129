import {View, type StyleProp, type ViewStyle} from 'react-native';
import type {OptionStatus} from '@/constants/tests';
import {createStyle} from '../../../kit/style/createStyle';
import {Text} from '../../../kit/text/Text';
import {GothamFont} from '../../../kit/theme/fonts';
import {theme} from '../../../kit/theme/theme';
import {SoundButton} from '../../../sounds/test-sounds/SoundButton';
import {OptionCheckBox} from './OptionCheckBox';
import {isFaded} from './optionStatus';

type Props = {
  letter?: string;
  optionId: number;
  soundUri?: string;
  status: OptionStatus;
  isChosen: boolean;
  disabled?: boolean;
  onPress: (optionId: number) => void;
  style?: StyleProp<ViewStyle>;
};

export function AudioOption({letter, optionId, soundUri, status, onPress, style, ...box}: Props) {
  const isPale = isFaded(status);
  return (
    <View style={[styles.row, style]}>
      <OptionCheckBox {...box} status={status} label={letter} onPress={() => onPress(optionId)} />
      <Text style={[styles.letter, isPale && styles.pale]}>{letter}</Text>
      {soundUri ? <SoundButton size={40} soundUri={soundUri} opacity={isPale ? 0.61 : 1} /> : null}
    </View>
  );
}

const styles = createStyle({
  row: {flexDirection: 'row', alignItems: 'center', gap: 10},
  letter: {...GothamFont.normal, minWidth: 12, fontSize: 16, lineHeight: 22, color: theme.text_color_medium},
  pale: {color: theme.text_color_pale},
});
