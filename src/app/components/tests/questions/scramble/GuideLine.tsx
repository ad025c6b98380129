import type {DimensionValue} from 'react-native';
import Svg, {Line} from 'react-native-svg';
import {toSceneScale} from '../../../kit/style/createStyle';

const THICKNESS = toSceneScale(3);
const DASH = toSceneScale(5);

/** One of the lines between which children learn to write. */
export const GuideLine = ({width, borderStyle}: {width: DimensionValue; borderStyle: 'dashed' | 'solid'}) => (
  <Svg width={width as string} height={THICKNESS}>
    <Line
      x1="0"
      x2="100%"
      y1={THICKNESS / 2}
      y2={THICKNESS / 2}
      stroke="rgba(114, 113, 113, 0.4)"
      strokeWidth={THICKNESS}
      strokeDasharray={borderStyle === 'dashed' ? [DASH, DASH] : undefined}
    />
  </Svg>
);
