import {View} from 'react-native';
import {createStyle} from '../../kit/style/createStyle';
import {PictureOption} from './options/PictureOption';
import {useOptionCells, type OptionSectionProps} from './options/useOptions';

type Props = OptionSectionProps & {enableOptionSound?: boolean; enableOptionText?: boolean};

/** Answers to look at, two in a row. */
export function PictureOptionSection({enableOptionSound, enableOptionText, ...props}: Props) {
  const cellOf = useOptionCells({...props, staysPlain: true});
  return (
    <View role="radiogroup" style={[styles.grid, props.style]}>
      {props.options.map((option, index) => (
        <PictureOption
          key={option.id}
          {...cellOf(option)}
          content={option.name}
          place={index + 1}
          soundUri={option.soundUri}
          logoUri={option.logoUri}
          enableOptionSound={enableOptionSound}
          enableOptionText={enableOptionText}
        />
      ))}
    </View>
  );
}

const styles = createStyle({
  grid: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', marginHorizontal: 20},
});
