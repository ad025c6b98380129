import dayjs from 'dayjs';
import {memo} from 'react';
import {Animated, Dimensions} from 'react-native';
import {useAppearing} from '../../kit/hooks/useAppearing';
import {createStyle, sceneScale} from '../../kit/style/createStyle';
import {I18nText} from '../../kit/text/I18nText';
import {GothamFont} from '../../kit/theme/fonts';
import {theme} from '../../kit/theme/theme';
import {TouchableOpacity} from '../../kit/touchable-opacity/TouchableOpacity';

const COLUMNS = 6;
const WIDTH = 50;

type Props = {
  value: number;
  index: number;
  onSelect: (slot: number) => void;
  selected: boolean;
  /** The slots of a day appear one after another. */
  delayTime: number;
};

export const DateTableSlotCell = memo(function DateTableSlotCell({value, index, onSelect, selected, delayTime}: Props) {
  const appearing = useAppearing(value, delayTime);

  // Six cells and five gaps fill the width between the margins of the list.
  const room = Dimensions.get('window').width - (32 + COLUMNS * WIDTH) * sceneScale;
  const marginRight = index % COLUMNS === COLUMNS - 1 ? 0 : Math.floor(room / (COLUMNS - 1));
  return (
    <Animated.View style={{marginRight, ...appearing}}>
      <TouchableOpacity
        role="checkbox"
        aria-checked={selected}
        style={[styles.cell, selected && styles.selected]}
        onPress={() => onSelect(value)}>
        <I18nText style={[styles.text, selected && styles.selectedText]}>{dayjs.unix(value).format('HH:mm')}</I18nText>
      </TouchableOpacity>
    </Animated.View>
  );
});

const styles = createStyle({
  cell: {ext: ['center'], width: WIDTH, height: 46, marginBottom: 8, borderRadius: 8, backgroundColor: theme.fill_page},
  selected: {backgroundColor: theme.brandPrimary},
  text: {fontSize: 12, lineHeight: 18, ...GothamFont.normal, color: theme.text_color_normal},
  selectedText: {color: theme.fill_base},
});
