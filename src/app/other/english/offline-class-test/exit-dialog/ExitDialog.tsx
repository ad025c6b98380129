import LogOut from 'lucide-react-native/icons/log-out';
import Play from 'lucide-react-native/icons/play';
import {Animated, View} from 'react-native';
import {useBackHandler} from '@/app/components/kit/hooks/useBackHandler';
import {LineIcon, type LucideIcon} from '@/app/components/kit/icon/LineIcon';
import {OverlayFrame} from '@/app/components/kit/overlay/OverlayFrame';
import {useEntrance} from '@/app/components/kit/overlay/useEntrance';
import {createStyle, hSceneScale, toSceneScale} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {GothamFont} from '@/app/components/kit/theme/fonts';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';

const ENTER_MS = 250;
const RISE = toSceneScale(60, hSceneScale);

type ChoiceProps = {icon: LucideIcon; label: string; tone: 'exit' | 'proceed'; onPress: () => void};

const Choice = ({icon, label, tone, onPress}: ChoiceProps) => (
  <TouchableOpacity aria-label={label} style={styles.choice} onPress={onPress}>
    <View style={[styles.disc, styles[tone]]}>
      <LineIcon
        icon={icon}
        size={38}
        scale={hSceneScale}
        color={theme.text_color_inverse}
        isFilled={tone === 'proceed'}
        style={tone === 'exit' && styles.mirrored}
      />
    </View>
    <Text style={styles.label}>{label}</Text>
  </TouchableOpacity>
);

/* eslint-disable own/written-words -- The words are English in every language, as in the lessons. */
/** Asks a child whether it wants to leave. */
export function ExitDialog({onQuit, onContinue}: {onQuit: () => void; onContinue: () => void}) {
  useBackHandler(() => {
    onContinue();
    return true;
  });
  const {progress} = useEntrance({enterMs: ENTER_MS, onLeft: () => undefined});
  const rise = progress.interpolate({inputRange: [0, 1], outputRange: [RISE, 0]});
  return (
    <OverlayFrame name="Exit">
      <Animated.View style={[styles.veil, {opacity: progress}]}>
        <Animated.View style={[styles.row, {transform: [{translateY: rise}]}]}>
          <Choice icon={LogOut} label="Exit" tone="exit" onPress={onQuit} />
          <Choice icon={Play} label="Continue" tone="proceed" onPress={onContinue} />
        </Animated.View>
      </Animated.View>
    </OverlayFrame>
  );
}

const styles = createStyle(
  {
    veil: {ext: ['center'], flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.5)'},
    row: {flexDirection: 'row', gap: 64},
    choice: {alignItems: 'center', width: 80},
    disc: {ext: ['center'], width: 80, height: 80, borderRadius: 40, borderBottomWidth: 4},
    exit: {backgroundColor: theme.coral, borderBottomColor: '#E55B5B'},
    proceed: {backgroundColor: theme.brandPrimary, borderBottomColor: theme.sky_deep},
    mirrored: {transform: [{scaleX: -1}]},
    label: {...GothamFont.bold, marginTop: 8, fontSize: 18, lineHeight: 25, color: theme.text_color_inverse},
  },
  hSceneScale,
);
