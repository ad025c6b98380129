import type {StyleProp, TextStyle} from 'react-native';
import {Text} from '../text/Text';
import {theme} from '../theme/theme';
import {roleKeys} from '../touchable-opacity/roleKeys';

type Props = {
  value: string;
  color?: string;
  underline?: boolean;
  onPress?: () => void;
  style?: StyleProp<TextStyle>;
};

/** Words inside a text that lead somewhere. */
export const Link = ({value, color = theme.brandPrimary, underline, onPress, style}: Props) => (
  <Text
    role="link"
    {...roleKeys('link')}
    selectable={false}
    style={[{color, textDecorationLine: underline ? 'underline' : 'none'}, style]}
    onPress={onPress}>
    {value}
  </Text>
);
