import Play from 'lucide-react-native/icons/play';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {LineIcon, type LucideIcon} from '../icon/LineIcon';
import {createStyle, createViewStyle} from '../style/createStyle';
import {theme} from '../theme/theme';

type Props = {
  /** 32 on small pictures, 40, and 56 on wide ones. */
  size?: number;
  /** How dark the disc is, from 0 to 1. */
  darkness?: number;
  /** In place of the triangle, where it isn't a film that opens. */
  icon?: LucideIcon;
  style?: StyleProp<ViewStyle>;
};

/** Tells that the picture around it is a film; it stands in the middle. Pressing is the picture's. */
export const PlayMark = ({size = 40, darkness = 0.5, icon, style}: Props) => (
  <View
    pointerEvents="none"
    style={[
      styles.disc,
      createViewStyle({width: size, height: size, marginTop: -size / 2, marginLeft: -size / 2}),
      {backgroundColor: `rgba(0, 0, 0, ${darkness})`},
      style,
    ]}>
    <LineIcon icon={icon ?? Play} isFilled={!icon} size={size / 2} color={theme.text_color_inverse} />
  </View>
);

const styles = createStyle({disc: {ext: ['center'], position: 'absolute', top: '50%', left: '50%', borderRadius: 56}});
