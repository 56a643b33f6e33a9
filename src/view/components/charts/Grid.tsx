import { G, Line, type LineProps } from 'react-native-svg';

import { useTheme } from '@/view/theme';

import { useChart } from './ChartContext';
import { toTicks } from './scales';

const Direction = { HORIZONTAL: 'HORIZONTAL', VERTICAL: 'VERTICAL', BOTH: 'BOTH' } as const;

export interface GridProps {
  direction?: keyof typeof Direction;
  /** The values of the horizontal lines. By default those that have a label. */
  horizontalTicks?: readonly number[];
  /** The values of the vertical lines. */
  verticalTicks?: readonly number[];
  /** The ends of the vertical lines. */
  y1?: number | string;
  y2?: number | string;
  svg?: LineProps;
}

/** The lines behind a chart. */
export const Grid = Object.assign(
  ({ direction = 'HORIZONTAL', y1 = '0%', y2 = '100%', svg, ...settings }: GridProps) => {
    const { dark } = useTheme();
    const { x, y, xRange, ticks } = useChart();
    const { horizontalTicks = ticks, verticalTicks = toTicks(xRange, ticks.length - 1) } = settings;
    const stroke = svg?.stroke ?? svg?.fill;
    const style = { strokeOpacity: dark ? 0.3 : 1, ...svg, stroke };
    return (
      <G>
        {direction !== 'VERTICAL' &&
          horizontalTicks.map((tick) => (
            <Line key={`y${tick}`} x1="0%" x2="100%" y1={y(tick)} y2={y(tick)} {...style} />
          ))}
        {direction !== 'HORIZONTAL' &&
          verticalTicks.map((tick) => (
            <Line key={`x${tick}`} x1={x(tick)} x2={x(tick)} y1={y1} y2={y2} {...style} />
          ))}
      </G>
    );
  },
  { Direction },
);
