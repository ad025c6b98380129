import type {ReactElement} from 'react';
import {Animated, Easing, Pressable, View, type StyleProp, type TextStyle} from 'react-native';
import {useText} from '@/localization/catalogue';
import {useBackHandler} from '../hooks/useBackHandler';
import {showOverlay} from '../overlay/showOverlay';
import {useEntrance} from '../overlay/useEntrance';
import {createStyle} from '../style/createStyle';
import {Text} from '../text/Text';
import {theme} from '../theme/theme';
import {TouchableOpacity} from '../touchable-opacity/TouchableOpacity';

export type AlertButton = {text?: string; onPress?: () => void};

export type AlertProps = {
  title?: string;
  /** A text, a list with a line for each text, or an element. */
  content?: string | string[] | ReactElement;
  contentTextStyle?: StyleProp<TextStyle>;
  extraContent?: () => ReactElement | null;
  /** The first stands right and in colour, the second left. Without any there is one that confirms. */
  buttons?: AlertButton[];
  buttonColors?: (string | undefined)[];
  dismissOnHardwareBackPress?: boolean;
  /** False hands the back press on to the page after the dialog has taken it. */
  catchHardwareBack?: boolean;
  dismissOnTouchOutside?: boolean;
  /** Nothing closes the dialog; its buttons still act. */
  noHidden?: boolean;
  showAnimated?: boolean;
};

function AlertView({
  title,
  content = '',
  contentTextStyle,
  extraContent,
  buttons = [],
  buttonColors = [],
  dismissOnHardwareBackPress = true,
  catchHardwareBack = true,
  dismissOnTouchOutside = false,
  noHidden = false,
  showAnimated = true,
  onHide,
}: AlertProps & {onHide: () => void}) {
  const text = useText();
  const entrance = useEntrance({isAnimated: showAnimated, leaveMs: 150, easing: Easing.elastic(1.1), onLeft: onHide});
  const close = () => {
    if (!noHidden) entrance.leave();
  };
  useBackHandler(() => {
    if (!dismissOnHardwareBackPress) return true;
    close();
    return catchHardwareBack;
  });

  const press = (button?: AlertButton) => {
    if (entrance.isLeaving.current) return;
    close();
    button?.onPress?.();
  };
  const confirm = {...buttons[0], label: buttons[0]?.text || text.common.confirm};
  const cancel = buttons.length > 1 && {...buttons[1], label: buttons[1].text || text.common.cancel};

  return (
    <Pressable
      style={styles.mask}
      focusable={false}
      accessible={false}
      onPress={dismissOnTouchOutside ? close : undefined}>
      <Animated.View
        role="alertdialog"
        aria-modal
        style={[styles.dialog, {opacity: entrance.progress, transform: [{scale: entrance.progress}]}]}>
        {title ? <Text style={styles.title}>{title}</Text> : null}
        <View style={[styles.content, !title && styles.contentWithoutTitle]}>
          {Array.isArray(content) ? (
            content.map((line, index) => (
              <Text key={index} style={styles.line}>
                {line}
              </Text>
            ))
          ) : (
            <Text style={[styles.line, styles.centred, contentTextStyle]}>{content}</Text>
          )}
          {extraContent?.()}
        </View>
        <View style={styles.buttons}>
          {cancel && (
            <TouchableOpacity activeOpacity={0.6} style={styles.button} onPress={() => press(cancel)}>
              <Text style={[styles.buttonText, {color: buttonColors[1] ?? theme.text_color_normal}]}>
                {cancel.label}
              </Text>
            </TouchableOpacity>
          )}
          {cancel && <View style={styles.divider} />}
          <TouchableOpacity activeOpacity={0.6} style={styles.button} onPress={() => press(confirm)}>
            <Text style={[styles.buttonText, {color: buttonColors[0] ?? theme.brandPrimary}]}>{confirm.label}</Text>
          </TouchableOpacity>
        </View>
      </Animated.View>
    </Pressable>
  );
}

/** A dialog above everything. The handle's `isDestroy` tells whether it has closed. */
export const Alert = {
  show: (props: AlertProps) => showOverlay(remove => <AlertView {...props} onHide={remove} />),
};

const styles = createStyle({
  mask: {ext: ['center'], flex: 1, zIndex: 99, elevation: 1, backgroundColor: 'rgba(0, 0, 0, 0.6)', cursor: 'auto'},
  dialog: {width: 295, marginBottom: 64, borderRadius: 12, backgroundColor: theme.fill_base},
  title: {
    marginTop: 20,
    paddingHorizontal: 20,
    fontSize: 18,
    lineHeight: 26,
    fontWeight: 'bold',
    color: theme.text_color_strong,
    textAlign: 'center',
  },
  content: {marginTop: 12, marginBottom: 16, marginHorizontal: 20},
  contentWithoutTitle: {marginTop: 24},
  line: {fontSize: 16, lineHeight: 22, color: theme.text_color_normal},
  centred: {textAlign: 'center'},
  buttons: {
    flexDirection: 'row',
    minHeight: 58,
    borderTopWidth: theme.fine_line.height,
    borderColor: theme.fine_line.backgroundColor,
  },
  button: {ext: ['center'], flex: 1, marginHorizontal: 1, paddingVertical: 8},
  buttonText: {fontSize: 18, fontWeight: 'bold', textAlign: 'center'},
  divider: {width: theme.fine_line.height, backgroundColor: theme.fine_line.backgroundColor},
});
