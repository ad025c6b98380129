import {useState, type ReactNode} from 'react';
import {Pressable, type StyleProp, type ViewStyle} from 'react-native';
import {steadyMs} from '@/utils/clock';
import {DOUBLE_TAP_MS} from '@/utils/pacing';
import {createStyle} from '../style/createStyle';

type Props = {onPress?: () => void; style?: StyleProp<ViewStyle>; children?: ReactNode};

/** What lies around the box of an overlay. The second tap of the double tap that opened the overlay does not count. */
export function Mask({onPress, style, children}: Props) {
  const [openedAt] = useState(steadyMs);
  return (
    <Pressable
      focusable={false}
      accessible={false}
      style={[styles.mask, style]}
      onPress={() => {
        if (steadyMs() - openedAt >= DOUBLE_TAP_MS) onPress?.();
      }}>
      {children}
    </Pressable>
  );
}

const styles = createStyle({mask: {cursor: 'auto'}});
