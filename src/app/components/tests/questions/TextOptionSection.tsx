import {View} from 'react-native';
import {createStyle} from '../../kit/style/createStyle';
import {TextOption} from './options/TextOption';
import {useOptionCells, type OptionSectionProps} from './options/useOptions';

/** Answers to read, one below the other. */
export function TextOptionSection({enableOptionSound, ...props}: OptionSectionProps & {enableOptionSound?: boolean}) {
  const cellOf = useOptionCells(props);
  return (
    <View role="radiogroup" style={[styles.column, props.style]}>
      {props.options.map(option => (
        <TextOption
          key={option.id}
          {...cellOf(option)}
          content={option.name}
          soundUri={option.soundUri}
          enableOptionSound={enableOptionSound}
        />
      ))}
    </View>
  );
}

const styles = createStyle({column: {gap: 30, marginHorizontal: 20}});
