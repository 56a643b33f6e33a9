import { curveLinear } from 'd3-shape';
import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Path, Svg } from 'react-native-svg';

import type { ChartScales } from './ChartContext';
import { toChart } from './LineChart';
import { toLinePath } from './linePath';
import { toItself, type Accessor } from './scales';
import { useSize } from './useSize';
import { useThemedColor } from './useThemedColor';

export interface LinePoint {
  timestamp: number;
  leak?: unknown;
  isAfter?: boolean;
}

interface Props<Point> {
  data: readonly Point[];
  yAccessor?: Accessor<Point>;
  yMin: number;
  yMax: number;
  top?: number;
  bottom?: number;
  left?: number;
  right?: number;
  chartHeight: number;
  fill: string;
  /** The index of the first forecast point. The line is dashed from the point before it. */
  indexToClipFrom?: number;
  renderLabel?: (chart: ChartScales) => ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A line that connects neighbouring points only if both were measured. */
export const PartialLineChart = <Point extends LinePoint>({
  data,
  yAccessor = toItself,
  yMin,
  yMax,
  top,
  bottom,
  left,
  right,
  chartHeight,
  fill,
  indexToClipFrom = 0,
  renderLabel,
  style,
}: Props<Point>) => {
  const { size, onLayout } = useSize();
  const stroke = useThemedColor()(fill);
  const settings = {
    data,
    xAccessor: ({ item }: { item: Point }) => item.timestamp,
    yAccessor,
    yMin,
    yMax,
    contentInset: { top, bottom, left, right },
    curve: curveLinear,
  };
  const chart = size && toChart(settings, size, 4);
  const places = data.map((item, index) => ({
    x: chart?.x(item.timestamp) ?? 0,
    y: chart?.y(yAccessor({ item, index }) ?? NaN) ?? 0,
  }));
  const measured = places.slice(1).flatMap((end, index) => {
    const [from, to] = [data[index]!, data[index + 1]!];
    return from.leak || to.leak || to.isAfter ? [] : [[places[index]!, end]];
  });
  const foreseen = indexToClipFrom > 1 ? [places.slice(indexToClipFrom - 1)] : [];
  const line = { stroke, strokeWidth: 2, fill: 'none' };
  return (
    <View style={[{ flexDirection: 'row', height: chartHeight }, style]} onLayout={onLayout}>
      {chart ? (
        <Svg width={chart.width} height={chart.height} style={{ position: 'absolute' }}>
          <Path {...line} d={toLinePath(measured, curveLinear)} />
          <Path {...line} d={toLinePath(foreseen, curveLinear)} strokeDasharray="4 4" />
          {renderLabel?.(chart)}
        </Svg>
      ) : null}
    </View>
  );
};
