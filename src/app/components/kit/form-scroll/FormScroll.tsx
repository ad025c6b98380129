import type {ComponentPropsWithRef} from 'react';
import {KeyboardAvoidingView, ScrollView} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {isIos} from '@/platform/device';
import {NAV_BAR_HEIGHT} from '../nav-bar/NavBar';
import {createStyle, toSceneScale} from '../style/createStyle';

/**
 * What a page's form stands in, below the bar. It can be tapped while the keyboard is up, and scrolls until nothing of it
 * is covered. iPhones make the room by themselves.
 */
export function FormScroll(props: ComponentPropsWithRef<typeof ScrollView>) {
  const {top} = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView
      behavior="padding"
      enabled={!isIos}
      keyboardVerticalOffset={top + toSceneScale(NAV_BAR_HEIGHT)}
      style={styles.form}>
      <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled" {...props} />
    </KeyboardAvoidingView>
  );
}

const styles = createStyle({form: {flex: 1, minHeight: 0}});
