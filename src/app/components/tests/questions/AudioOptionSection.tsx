import {View} from 'react-native';
import {OPTION_LETTERS} from '@/constants/tests';
import {createStyle} from '../../kit/style/createStyle';
import {AudioOption} from './options/AudioOption';
import {useOptionCells, type OptionSectionProps} from './options/useOptions';

/** Answers to listen to, two in a row. */
export function AudioOptionSection(props: OptionSectionProps) {
  const cellOf = useOptionCells(props);
  return (
    <View role="radiogroup" style={[styles.grid, props.style]}>
      {props.options.map((option, index) => (
        <View key={option.id} style={[styles.half, index % 2 === 1 && styles.right]}>
          <AudioOption {...cellOf(option)} letter={OPTION_LETTERS[index]} soundUri={option.soundUri} />
        </View>
      ))}
    </View>
  );
}

const styles = createStyle({
  grid: {flexDirection: 'row', flexWrap: 'wrap', rowGap: 40, marginHorizontal: 30},
  half: {flexDirection: 'row', width: '50%'},
  right: {justifyContent: 'flex-end'},
});
