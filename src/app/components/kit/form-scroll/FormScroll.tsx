import type {ComponentPropsWithRef} from 'react';
import {KeyboardAvoidingView, ScrollView} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {isIos} from '@/platform/device';
import {NAV_BAR_HEIGHT} from '../nav-bar/NavBar';
import {createStyle, toSceneScale} from '../style/createStyle';

/**
 * The scroll view of a page's form, below the bar. While the keyboard is open, a button reacts to the first tap, and
 * the form can be scrolled to its end. iPhones leave room for the keyboard by themselves.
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
