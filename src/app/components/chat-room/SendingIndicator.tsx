import {useEffect, useState} from 'react';
import {ActivityIndicator} from 'react-native';
import {theme} from '../kit/theme/theme';

/** Most texts arrive sooner. */
const SHORT_MS = 300;

/** Tells that a message is still on its way. */
export function SendingIndicator() {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), SHORT_MS);
    return () => clearTimeout(timer);
  }, []);
  return isLate && <ActivityIndicator color={theme.text_color_weak} />;
}
