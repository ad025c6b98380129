import {useEffect, useState} from 'react';
import {Animated, Easing} from 'react-native';
import recording from '@/art/test-engine/recording.svg';
import ring from '@/art/test-engine/recording-ring.svg';
import {prefersStillness} from '@/platform/motion';
import {Picture} from '@/platform/Picture';
import {signName} from '../icon/signNames';
import {nativeDriver} from '../overlay/useEntrance';
import {createStyle} from '../style/createStyle';
import {TouchableOpacity} from '../touchable-opacity/TouchableOpacity';

const TURN_MS = 1400;

/** The microphone listens; a press ends that. */
export function RecordingButton({onPress}: {onPress: () => void}) {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (prefersStillness()) return undefined;
    const turning = Animated.loop(
      Animated.timing(turn, {toValue: 1, duration: TURN_MS, easing: Easing.linear, ...nativeDriver}),
    );
    turning.start();
    return () => turning.stop();
  }, [turn]);
  const rotate = turn.interpolate({inputRange: [0, 1], outputRange: ['0deg', '360deg']});
  return (
    <TouchableOpacity aria-label={signName('stopRecording')} style={styles.button} onPress={onPress}>
      <Animated.View style={[styles.ring, {transform: [{rotate}]}]}>
        <Picture source={ring} style={styles.ringPicture} />
      </Animated.View>
      <Picture source={recording} style={styles.picture} />
    </TouchableOpacity>
  );
}

const styles = createStyle({
  button: {ext: ['center'], width: 96, height: 96},
  ring: {position: 'absolute', top: 0, left: 0},
  ringPicture: {width: 96, height: 96},
  picture: {width: 80, height: 80},
});
