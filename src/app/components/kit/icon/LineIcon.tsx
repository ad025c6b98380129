import type {ComponentType} from 'react';
import type {LucideIcon} from 'lucide-react-native';
import type {StyleProp, ViewStyle} from 'react-native';
import {toSceneScale} from '../style/createStyle';
import {theme} from '../theme/theme';

export type {LucideIcon};

type Props = {
  /** Imported one by one: `import House from 'lucide-react-native/icons/house'`. */
  icon: LucideIcon;
  /** In units of the design: 16, 20 or 24. */
  size?: number;
  /** `hSceneScale` on pages that are held sideways. */
  scale?: number;
  color?: string;
  /** Only when something is on: a given star, a liked heart. */
  isFilled?: boolean;
  /** Of its lines; 2 as a rule. */
  thickness?: number;
  style?: StyleProp<ViewStyle>;
};

// The package's own types know neither colour nor style.
type Drawing = ComponentType<{
  size: number;
  stroke: string;
  fill: string;
  strokeWidth?: number;
  style: StyleProp<ViewStyle>;
}>;

/** A line icon. The button around it carries the label. */
export function LineIcon({icon, size = 24, scale, color = theme.text_color_medium, isFilled, thickness, style}: Props) {
  const Icon = icon as Drawing;
  return (
    <Icon
      size={toSceneScale(size, scale)}
      stroke={color}
      strokeWidth={thickness}
      fill={isFilled ? color : 'none'}
      style={[{flexShrink: 0}, style]}
    />
  );
}
