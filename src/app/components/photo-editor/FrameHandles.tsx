import {StyleSheet, View} from 'react-native';
import {createStyle} from '../kit/style/createStyle';
import {theme} from '../kit/theme/theme';

const BARS = [0, 1, 2];

/** The white edges of the frame with three bars along each. They only show where to take hold. */
export const FrameHandles = () => (
  <View style={[StyleSheet.absoluteFill, styles.edges]}>
    {(['top', 'bottom', 'left', 'right'] as const).map(edge => (
      <View key={edge} style={[styles.edge, styles[edge]]}>
        {BARS.map(bar => (
          <View key={bar} style={[styles.bar, edge === 'top' || edge === 'bottom' ? styles.lying : styles.standing]} />
        ))}
      </View>
    ))}
  </View>
);

/** From inside the edge to where the bars stick out by 2. */
const OUT = -6;

const styles = createStyle({
  edges: {borderWidth: 4, borderColor: theme.fill_base},
  edge: {position: 'absolute', justifyContent: 'space-between'},
  top: {top: OUT, left: OUT, right: OUT, flexDirection: 'row'},
  bottom: {bottom: OUT, left: OUT, right: OUT, flexDirection: 'row'},
  left: {left: OUT, top: OUT, bottom: OUT},
  right: {right: OUT, top: OUT, bottom: OUT},
  bar: {borderRadius: 3, backgroundColor: theme.fill_base},
  lying: {width: 38, height: 8},
  standing: {width: 8, height: 38},
});
