import {memo} from 'react';
import {View} from 'react-native';
import {createStyle, toSceneScale} from '../style/createStyle';
import {autoFont} from '../theme/fonts';
import {Text} from '../text/Text';
import {theme} from '../theme/theme';
import {TouchableOpacity} from '../touchable-opacity/TouchableOpacity';

type Props = {
  /** The word "unit", which only the first tab shows. */
  title: string;
  /** From 0. */
  index: number;
  currentIndex: number;
  onPress: (index: number) => void;
};

export const UNIT_TAB_HEIGHT = toSceneScale(68);

/** The number of a unit. */
export const UnitTabItem = memo(function UnitTabItem({title, index, currentIndex, onPress}: Props) {
  const isChosen = index === currentIndex;
  return (
    <TouchableOpacity
      role="tab"
      aria-selected={isChosen}
      style={[styles.tab, isChosen && styles.chosen]}
      onPress={() => onPress(index)}>
      {index === 0 && <Text style={[styles.title, isChosen && styles.chosenText]}>{title}</Text>}
      <Text style={[styles.number, autoFont(isChosen, true), isChosen && styles.chosenText]}>{index + 1}</Text>
      {isChosen && <View style={styles.bar} />}
      {!isChosen && index !== currentIndex - 1 && <View style={styles.line} />}
    </TouchableOpacity>
  );
});

const styles = createStyle({
  tab: {ext: ['center'], width: 60, height: 68, backgroundColor: theme.fill_page},
  chosen: {backgroundColor: theme.fill_base},
  title: {fontSize: 14, lineHeight: 20, color: theme.text_color_normal},
  number: {fontSize: 16, lineHeight: 22, color: theme.text_color_normal},
  chosenText: {fontWeight: 'bold', color: theme.text_color_strong},
  bar: {
    position: 'absolute',
    top: 24,
    left: 0,
    width: 3,
    height: 20,
    borderTopRightRadius: 2,
    borderBottomRightRadius: 2,
    backgroundColor: theme.brandPrimary,
  },
  line: {position: 'absolute', right: 10, bottom: 0, width: 40, height: 1, backgroundColor: theme.border_color},
});
