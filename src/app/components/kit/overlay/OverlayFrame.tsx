import {useEffect, useRef, type ReactNode} from 'react';
import {StyleSheet, View, type Role, type StyleProp, type ViewStyle} from 'react-native';
import {doubleTap} from '@/platform/doubleTap';
import {createStyle} from '../style/createStyle';
import {TapShield} from './TapShield';
import {LayerContext, useCover} from './useCover';

type Props = {
  /** Its title, or what it says. It is read aloud when the overlay opens. */
  name: string;
  role?: Role;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * What every dialog, sheet and menu stands in: nothing below it can be reached, and the focus is in it until it goes.
 * It fills its parent. The second tap of the double tap that opened it does nothing, nor does that of the one that closed
 * it: what comes into sight below is as new under the finger as another page.
 */
export function OverlayFrame({name, role = 'dialog', style, children}: Props) {
  const view = useRef<View>(null);
  useCover(view, {takesFocus: true});
  useEffect(() => doubleTap.noteNewPage, []);
  return (
    <LayerContext value={undefined}>
      <View ref={view} role={role} aria-modal aria-label={name} tabIndex={-1} style={[styles.frame, style]}>
        {children}
        <TapShield />
      </View>
    </LayerContext>
  );
}

const styles = createStyle({
  frame: {...StyleSheet.absoluteFill, outlineWidth: 0},
});
