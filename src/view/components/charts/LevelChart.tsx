import type { CurveFactory } from 'd3-shape';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Rect } from 'react-native-svg';

import { palette } from '@/view/palette';

import { AxisLabel } from './AxisLabel';
import { useChart } from './ChartContext';
import {
  DEFAULT_AXES_SVG,
  DEFAULT_CHART_HEIGHT,
  DEFAULT_GRAPH_HEIGHT,
  DEFAULT_VERTICAL_CONTENT_INSET,
  DEFAULT_X_AXIS_HEIGHT,
} from './constants';
import { Grid } from './Grid';
import { IndicatorBarV2 } from './IndicatorBarV2';
import { LineChart } from './LineChart';
import { toHeightScale, type Range } from './scales';
import { TimeAxis } from './TimeAxis';
import { usePlotSize } from './usePlotSize';
import { useSize } from './useSize';
import { useYAxisWidth } from './useYAxisWidth';
import type { XAxisProps } from './XAxis';

export interface ChartLevel {
  /** The upper limit of the level. */
  top: number;
  color: string;
}

interface Props {
  /** If the width is known before the layout, the chart is rendered only once. */
  width?: number;
  /** From the lowest to the highest. */
  levels: readonly ChartLevel[];
  /** What is written on the left, and at which values. */
  yLabels: readonly { value: number; label: string }[];
  /** One value for each place of the axis. The list may end before the axis does. */
  data: readonly (number | null)[];
  xRange: Range;
  /** The places that have a label. */
  xAxisData: readonly number[];
  xAxisFormatLabel: XAxisProps<number>['formatLabel'];
  curve?: CurveFactory;
  marker?: { place: number; value: number; color: string; renderLabel?: () => ReactNode };
}

const contentInset = DEFAULT_VERTICAL_CONTENT_INSET;

/** One line in front of coloured bands for the levels that its values can reach. */
export const LevelChart = ({
  width,
  levels,
  yLabels,
  data,
  xRange,
  xAxisData,
  xAxisFormatLabel,
  curve,
  marker,
}: Props) => {
  const plotSize = usePlotSize(width);
  const { size, onLayout } = useSize(plotSize);
  const yAxisWidth = useYAxisWidth();
  const yMax = levels.at(-1)?.top ?? 1;
  const y = toHeightScale([0, yMax], DEFAULT_GRAPH_HEIGHT, contentInset);
  const inside = data.map((value) => value && Math.min(yMax, Math.max(0, value)));
  return (
    <View style={[styles.chart, { paddingHorizontal: yAxisWidth }]}>
      <View style={styles.yAxis}>
        {yLabels.map(({ value, label }) => (
          <AxisLabel key={value} x={yAxisWidth / 2} y={y(value)} svg={DEFAULT_AXES_SVG}>
            {label}
          </AxisLabel>
        ))}
      </View>
      <View style={[styles.plot, plotSize]} onLayout={onLayout}>
        <LineChart
          data={inside}
          xRange={xRange}
          yMax={yMax}
          contentInset={contentInset}
          curve={curve}
          yMin={0}
          svg={{ stroke: palette.grey700 }}
          style={[styles.plot, plotSize]}
        >
          <Levels levels={levels} />
          <Grid
            direction="VERTICAL"
            verticalTicks={xAxisData.slice(1, -1)}
            y1={contentInset.top}
            y2={DEFAULT_GRAPH_HEIGHT - contentInset.bottom}
            svg={{ stroke: palette.grey550, strokeOpacity: 0.3 }}
          />
        </LineChart>
      </View>
      <TimeAxis data={xAxisData} formatLabel={xAxisFormatLabel} plotWidth={plotSize?.width} />
      {marker && size ? (
        <IndicatorBarV2
          color={marker.color}
          xAxisData={xRange}
          value={marker.place}
          d={marker.value}
          yMin={0}
          yMax={yMax}
          chartWidth={size.width}
          chartHeight={DEFAULT_CHART_HEIGHT}
          xAxisHeight={DEFAULT_X_AXIS_HEIGHT}
          contentInset={contentInset}
          lines={[inside]}
          renderLabel={marker.renderLabel}
          style={{ left: yAxisWidth }}
        />
      ) : null}
    </View>
  );
};

/** A band for each level, on the scale of the line. */
const Levels = ({ levels }: Pick<Props, 'levels'>) => {
  const { y, width } = useChart();
  return levels.map(({ top, color }, index) => {
    const ground = y(levels[index - 1]?.top ?? 0);
    return (
      <Rect
        key={top}
        width={width}
        y={y(top)}
        height={ground - y(top)}
        fill={color}
        fillOpacity={0.2}
      />
    );
  });
};

const styles = StyleSheet.create({
  chart: { height: DEFAULT_CHART_HEIGHT },
  yAxis: { position: 'absolute', left: 0, top: 0 },
  plot: { flex: 1 },
});
