import type {ComponentProps} from 'react';
import {TouchableOpacity as NativeTouchableOpacity, type AccessibilityRole} from 'react-native';
import {theme} from '../theme/theme';

export type TouchableOpacityProps = ComponentProps<typeof NativeTouchableOpacity>;

/** Whatever can be pressed. It dims while a finger is on it, and is read aloud as a button unless `role` says otherwise. */
export const TouchableOpacity = ({
  role = 'button',
  activeOpacity = theme.opacity_active,
  ...props
}: TouchableOpacityProps) => (
  <NativeTouchableOpacity accessibilityRole={role as AccessibilityRole} activeOpacity={activeOpacity} {...props} />
);
