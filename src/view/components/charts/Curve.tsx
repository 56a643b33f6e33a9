import { Circle, G, Path, type PathProps } from 'react-native-svg';

import { toLinePath, toPieces, type LineSettings } from './linePath';
import type { Size } from './useSize';
import { useThemedColor } from './useThemedColor';

interface Props<Item> extends LineSettings<Item> {
  size: Size;
  svg?: PathProps;
}

const WIDTH = 2.5;

/**
 * One line of a chart, thick enough to be followed at arm's length. Missing values are gaps, and a
 * value between two gaps is a dot.
 */
export const Curve = <Item,>({ size, svg, ...settings }: Props<Item>) => {
  const stroke = useThemedColor()(svg?.stroke);
  const pieces = toPieces(settings, size);
  const alone = pieces.filter((piece) => piece.length === 1).flat();
  return (
    <G>
      <Path
        d={toLinePath(pieces, settings.curve)}
        fill="none"
        strokeWidth={WIDTH}
        strokeLinecap="round"
        strokeLinejoin="round"
        {...svg}
        stroke={stroke}
      />
      {alone.map(({ x, y }) => (
        <Circle key={x} cx={x} cy={y} r={WIDTH} fill={stroke} />
      ))}
    </G>
  );
};
