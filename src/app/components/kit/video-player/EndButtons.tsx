import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import again from '@/art/video/again.svg';
import next from '@/art/video/next.svg';
import {useText} from '@/localization/catalogue';
import {Button} from '../button/Button';
import {useCover} from '../overlay/useCover';
import {createStyle} from '../style/createStyle';
import {autoFont} from '../theme/fonts';
import {PlayerClose, type PlayerCloseProps} from './PlayerClose';

type Props = PlayerCloseProps & {onLeftPress: () => void; onRightPress: () => void};

const SECONDS = 5;

/** After an episode: once more, or on to the next one, which begins by itself. */
export function EndButtons({onLeftPress, onRightPress, ...close}: Props) {
  const text = useText();
  const [seconds, setSeconds] = useState(SECONDS);
  const goOn = useEffectEvent(onRightPress);
  useEffect(() => {
    if (seconds === 0) {
      goOn();
      return undefined;
    }
    const timer = setTimeout(() => setSeconds(seconds - 1), 1000);
    return () => clearTimeout(timer);
  }, [seconds]);

  const view = useRef<View>(null);
  useCover(view, {isPart: true});

  const title = [styles.title, styles.get('title'), autoFont(true)];
  return (
    <View ref={view} tabIndex={-1} style={[StyleSheet.absoluteFill, styles.area]}>
      <View style={styles.close}>
        <PlayerClose {...close} />
      </View>
      <View style={styles.row}>
        <Button
          kind="outlined"
          title={text.common.playAgain}
          titleStyle={title}
          icon={again}
          iconStyle={styles.icon}
          style={[styles.button, styles.get('button'), styles.clear]}
          onPress={onLeftPress}
        />
        <Button
          title={text.common.playNext({second: seconds})}
          titleStyle={title}
          icon={next}
          iconStyle={styles.icon}
          style={[styles.button, styles.get('button')]}
          onPress={onRightPress}
        />
      </View>
    </View>
  );
}

const styles = createStyle({
  area: {ext: ['center'], outlineWidth: 0, backgroundColor: 'black'},
  close: {position: 'absolute', top: 20, left: 16},
  row: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: 24},
  button: {width: 166, height: 50, marginHorizontal: 12, borderRadius: 35, paddingHorizontal: 4},
  buttonJa: {width: 200},
  clear: {backgroundColor: 'transparent'},
  title: {fontSize: 16},
  titleJa: {fontSize: 15},
  icon: {width: 24, height: 24, marginLeft: 8},
});
