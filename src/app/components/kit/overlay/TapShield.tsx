import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {DOUBLE_TAP_MS} from '@/utils/pacing';

/** Lies over what has just opened, so that the second tap of the double tap that opened it does nothing there. */
export function TapShield() {
  const [isSettled, setSettled] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setSettled, DOUBLE_TAP_MS, true);
    return () => clearTimeout(timer);
  }, []);
  return isSettled ? null : <View style={styles.shield} />;
}

const styles = StyleSheet.create({shield: {...StyleSheet.absoluteFill, zIndex: 1000}});
