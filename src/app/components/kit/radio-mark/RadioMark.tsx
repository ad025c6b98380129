import {View} from 'react-native';
import {createStyle, toSceneScale} from '../style/createStyle';
import {theme} from '../theme/theme';

/** The ring before a choice, with its dot when that is chosen. */
export const RadioMark = ({isChosen, size = 16}: {isChosen: boolean; size?: number}) => {
  const side = toSceneScale(size);
  return (
    <View style={[styles.ring, isChosen && styles.chosen, {width: side, height: side, borderRadius: side / 2}]}>
      {isChosen && <View style={[styles.dot, {borderRadius: side / 2}]} />}
    </View>
  );
};

const styles = createStyle({
  ring: {padding: 2, borderWidth: 1, borderColor: theme.text_color_disabled},
  chosen: {borderColor: theme.brandPrimary},
  dot: {flex: 1, backgroundColor: theme.brandPrimary},
});
