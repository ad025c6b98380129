import {View} from 'react-native';
import {createStyle, hSceneScale} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';

/** Underlines a word that the teacher noted in class. */
export const KeynoteLine = () => <View style={styles.line} />;

const styles = createStyle(
  {line: {position: 'absolute', right: 0, bottom: 0, left: 0, height: 2, backgroundColor: theme.coral}},
  hSceneScale,
);
