import {Animated, Easing, Pressable, View} from 'react-native';
import happy from '@/art/mascot/dialog-happy.svg';
import sorry from '@/art/mascot/dialog-sorry.svg';
import {Picture} from '@/platform/Picture';
import {Button} from '../button/Button';
import {useBackHandler} from '../hooks/useBackHandler';
import {showOverlay} from '../overlay/showOverlay';
import {useEntrance} from '../overlay/useEntrance';
import {createStyle} from '../style/createStyle';
import {Text} from '../text/Text';
import {theme} from '../theme/theme';

/** How Lulo looks over the dialog. */
export const Type = {Happy: 'happy', Cry: 'cry'} as const;

const PICTURES = {[Type.Happy]: happy, [Type.Cry]: sorry};

export type ThemeModalProps = {
  content?: string;
  type?: (typeof Type)[keyof typeof Type];
  buttonText?: string;
  buttonColor?: string;
  onPressButton?: () => void;
  showAnimated?: boolean;
  dismissOnHardwareBackPress?: boolean;
  /** False hands the back press on to the page after the dialog has taken it. */
  catchHardwareBack?: boolean;
  dismissOnTouchOutside?: boolean;
};

function ThemeModalView({
  content = '',
  type = Type.Happy,
  buttonText,
  buttonColor = theme.brandPrimary,
  onPressButton,
  showAnimated = true,
  dismissOnHardwareBackPress = true,
  catchHardwareBack = true,
  dismissOnTouchOutside = false,
  onHide,
}: ThemeModalProps & {onHide: () => void}) {
  const {progress, leave, isLeaving} = useEntrance({
    isAnimated: showAnimated,
    leaveMs: 150,
    easing: Easing.elastic(1.1),
    onLeft: onHide,
  });
  useBackHandler(() => {
    if (!dismissOnHardwareBackPress) return true;
    leave();
    return catchHardwareBack;
  });
  const press = () => {
    if (isLeaving.current) return;
    leave();
    onPressButton?.();
  };
  return (
    <Pressable
      style={styles.mask}
      focusable={false}
      accessible={false}
      onPress={dismissOnTouchOutside ? leave : undefined}>
      <Animated.View
        role="alertdialog"
        aria-modal
        style={[styles.dialog, {opacity: progress, transform: [{scale: progress}]}]}>
        <View style={styles.box}>
          <Text style={styles.text}>{content}</Text>
          <Button title={buttonText} style={[styles.button, {backgroundColor: buttonColor}]} onPress={press} />
        </View>
        <Picture source={PICTURES[type]} style={styles.mascot} />
      </Animated.View>
    </Pressable>
  );
}

/** Lulo brings a piece of news. */
export const ThemeModal = {
  show: (props: ThemeModalProps) => void showOverlay(remove => <ThemeModalView {...props} onHide={remove} />),
};

const styles = createStyle({
  mask: {ext: ['center'], flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.6)', cursor: 'auto'},
  dialog: {width: 295, marginBottom: 64, borderRadius: 12},
  box: {
    alignItems: 'center',
    width: 295,
    marginTop: 78,
    paddingVertical: 24,
    paddingHorizontal: 20,
    borderRadius: 12,
    backgroundColor: theme.fill_base,
  },
  text: {marginBottom: 32, fontSize: 16, lineHeight: 24, color: '#676C75', textAlign: 'center'},
  button: {width: 200, height: 40, borderRadius: 20},
  mascot: {position: 'absolute', top: 0, left: 0, width: 295, height: 86},
});
