import type {ReactNode} from 'react';
import {Animated, type StyleProp, type ViewStyle} from 'react-native';
import {createStyle} from '../style/createStyle';
import {Mask} from './Mask';

type Props = {
  /** From `useEntrance`. */
  progress: Animated.Value;
  /** A touch beside the box, or on a part of it that does nothing else. */
  onTouchOutside?: () => void;
  /** How dark the mask is, from 0 to 1. */
  darkness?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** The dark mask over the app with a box in its middle that grows in. */
export const DialogFrame = ({progress, onTouchOutside, darkness = 0.6, style, children}: Props) => (
  <Mask style={[styles.mask, {backgroundColor: `rgba(0, 0, 0, ${darkness})`}]} onPress={onTouchOutside}>
    <Animated.View role="alertdialog" aria-modal style={[style, {opacity: progress, transform: [{scale: progress}]}]}>
      {children}
    </Animated.View>
  </Mask>
);

const styles = createStyle({mask: {ext: ['center'], flex: 1, zIndex: 99, elevation: 1}});
