import {useState} from 'react';
import {View} from 'react-native';
import {useEvent} from '@/utils/events';
import {createStyle, createViewStyle} from '../kit/style/createStyle';
import {theme} from '../kit/theme/theme';
import {EVENT_RECORD_LEVEL} from './chatEvents';

const BARS = 17;
const MIDDLE = 8;
const STILL = 13;
const [QUIET, LOUD] = [100, 15_000];
const [LOWEST, HIGHEST] = [14, 60];

function heightOf(level: number) {
  const share = (level - QUIET) / (LOUD - QUIET);
  return LOWEST + (HIGHEST - LOWEST) * Math.min(1, Math.max(0, share));
}

/** The newest level stands in the middle, and from there the older ones travel to both ends. */
const nextWave = (heights: number[], level: number) =>
  heights.map((_, bar) => (bar === MIDDLE ? heightOf(level) : heights[bar + Math.sign(MIDDLE - bar)]));

export function RecordWave() {
  const [heights, setHeights] = useState(() => Array<number>(BARS).fill(STILL));
  useEvent(EVENT_RECORD_LEVEL, ({recordLevel}) => setHeights(before => nextWave(before, recordLevel)));
  return (
    <View style={styles.wave}>
      {heights.map((height, bar) => (
        <View key={bar} style={[styles.bar, createViewStyle({height})]} />
      ))}
    </View>
  );
}

const styles = createStyle({
  wave: {flexDirection: 'row', alignItems: 'center', gap: 2, height: 64, marginBottom: 8},
  bar: {width: 4, borderRadius: 2, backgroundColor: theme.fill_base},
});
