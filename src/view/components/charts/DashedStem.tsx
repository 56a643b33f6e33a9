import { Line, Svg } from 'react-native-svg';

import { DEFAULT_INDICATOR_BAR_WIDTH as WIDTH } from './constants';
import { useThemedColor } from './useThemedColor';

interface Props {
  /** The horizontal centre of the line. */
  x: number;
  bottom: number;
  height: number;
  color: string;
}

/** The dashed vertical line of a marker. */
export const DashedStem = ({ x, bottom, height, color }: Props) => (
  <Svg width={WIDTH} height={height} style={{ position: 'absolute', left: x - WIDTH / 2, bottom }}>
    <Line
      x1={WIDTH / 2}
      x2={WIDTH / 2}
      y1={0}
      y2={height}
      stroke={useThemedColor()(color)}
      strokeWidth={WIDTH}
      strokeDasharray="4 3"
    />
  </Svg>
);
