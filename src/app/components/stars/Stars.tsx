import {View, type StyleProp, type ViewStyle} from 'react-native';
import off from '@/art/badge/star-off.svg';
import on from '@/art/badge/star-on.svg';
import {Picture} from '@/platform/Picture';
import {createStyle} from '../style/createStyle';

type Props = {
  /** How many shine: all of them unless given. Half a star does not count. */
  number?: number;
  total?: number;
  style?: StyleProp<ViewStyle>;
};

export const Stars = ({total = 5, number = total, style}: Props) => (
  <View role="img" aria-label={`${Math.min(Math.floor(number), total)}/${total}`} style={[styles.row, style]}>
    {Array.from({length: total}, (_, index) => (
      <Picture key={index} source={index < Math.floor(number) ? on : off} style={styles.star} />
    ))}
  </View>
);

const styles = createStyle({row: {flexDirection: 'row'}, star: {width: 16, height: 16}});
