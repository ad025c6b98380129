import {useEffect, useState} from 'react';
import {useText} from '@/localization/catalogue';
import {createStyle} from '../kit/style/createStyle';
import {Text} from '../kit/text/Text';
import {theme} from '../kit/theme/theme';
import {TouchableOpacity} from '../kit/touchable-opacity/TouchableOpacity';

const MAX_WAIT_MS = 10_000;

/** Says after a while that the messages don't come, and tries again when it is pressed. */
export function LateMessagesHint({onRetry}: {onRetry: () => void}) {
  const text = useText();
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    if (isLate) return undefined;
    const timer = setTimeout(() => setLate(true), MAX_WAIT_MS);
    return () => clearTimeout(timer);
  }, [isLate]);
  const retry = () => {
    setLate(false);
    onRetry();
  };
  if (!isLate) return null;
  return (
    <TouchableOpacity style={styles.hint} onPress={retry}>
      <Text style={styles.text}>{text.common.netError}</Text>
    </TouchableOpacity>
  );
}

const styles = createStyle({
  hint: {ext: ['center'], minHeight: 44, paddingHorizontal: 20},
  text: {fontSize: 14, lineHeight: 22, color: theme.text_color_normal, textAlign: 'center'},
});
