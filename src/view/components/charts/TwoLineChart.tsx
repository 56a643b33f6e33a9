import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Svg, type LineProps, type PathProps } from 'react-native-svg';

import type { AxisTextAttributes } from './AxisLabel';
import { ChartProvider } from './ChartContext';
import {
  DEFAULT_AXES_SVG,
  DEFAULT_CHART_HEIGHT,
  DEFAULT_GRID_SVG,
  DEFAULT_NUMBER_OF_TICKS,
  DEFAULT_VERTICAL_CONTENT_INSET,
  DEFAULT_X_AXIS_HEIGHT,
} from './constants';
import { Curve } from './Curve';
import { Grid, type GridProps } from './Grid';
import { toChart } from './LineChart';
import type { Accessor, Range } from './scales';
import { TimeAxis } from './TimeAxis';
import { usePlotSize } from './usePlotSize';
import { useSize } from './useSize';
import { useYAxisWidth } from './useYAxisWidth';
import type { XAxisProps } from './XAxis';
import { YAxis } from './YAxis';

type FormatLabel = (value: number, index: number) => string | number | null | undefined;

interface Props<Item1, Item2> {
  /** If the width is known before the layout, the chart is rendered only once. */
  width?: number;
  line1Data: readonly Item1[];
  line1XAccessor?: Accessor<Item1, number>;
  line1YAccessor?: Accessor<Item1>;
  line1Svg?: PathProps;
  line1YMin: number;
  line1YMax: number;
  line1YFormatLabel?: FormatLabel;
  line1NumberOfTicks?: number;

  line2Data: readonly Item2[];
  line2XAccessor?: Accessor<Item2, number>;
  line2YAccessor?: Accessor<Item2>;
  line2Svg?: PathProps;
  line2YMin: number;
  line2YMax: number;
  line2YFormatLabel?: FormatLabel;
  line2NumberOfTicks?: number;

  /** The values at the plot's edges, so that an incomplete day doesn't fill the whole width. */
  xRange?: Range;
  xAxisData: readonly number[];
  xAxisFormatLabel: XAxisProps<number>['formatLabel'];
  xAxisProps?: Partial<XAxisProps<number>>;
  axesSvg?: AxisTextAttributes;
  /** The colours of the labels on both sides. By default that of `axesSvg`. */
  line1AxisColor?: string;
  line2AxisColor?: string;
  gridSvg?: LineProps;
  gridProps?: GridProps;
  showGrid?: boolean;
  /** A drawing behind both lines. */
  renderBackgroundChart?: () => ReactNode;
}

/** A day with two lines. The scale of the first is on the left, that of the second on the right. */
export const TwoLineChart = <Item1, Item2>(props: Props<Item1, Item2>) => {
  const plotSize = usePlotSize(props.width);
  const { size, onLayout } = useSize(plotSize);
  const yAxis = [styles.yAxis, { width: useYAxisWidth(), height: plotSize?.height }];
  const { axesSvg = DEFAULT_AXES_SVG, gridSvg = DEFAULT_GRID_SVG, showGrid = true } = props;
  const line1 = {
    data: props.line1Data,
    xAccessor: props.line1XAccessor,
    yAccessor: props.line1YAccessor,
    yMin: props.line1YMin,
    yMax: props.line1YMax,
    xRange: props.xRange,
    contentInset: DEFAULT_VERTICAL_CONTENT_INSET,
  };
  const line2 = {
    data: props.line2Data,
    xAccessor: props.line2XAccessor,
    yAccessor: props.line2YAccessor,
    yMin: props.line2YMin,
    yMax: props.line2YMax,
    xRange: props.xRange,
    contentInset: DEFAULT_VERTICAL_CONTENT_INSET,
  };
  const { line1NumberOfTicks = DEFAULT_NUMBER_OF_TICKS } = props;
  return (
    <View style={styles.chart}>
      <YAxis
        data={[line1.yMin, line1.yMax]}
        numberOfTicks={line1NumberOfTicks}
        contentInset={DEFAULT_VERTICAL_CONTENT_INSET}
        formatLabel={props.line1YFormatLabel}
        svg={{ ...axesSvg, fill: props.line1AxisColor ?? axesSvg.fill }}
        style={yAxis}
      />
      <View style={styles.column}>
        <View style={[styles.plot, plotSize]} onLayout={onLayout}>
          {props.renderBackgroundChart ? (
            <View style={StyleSheet.absoluteFill}>{props.renderBackgroundChart()}</View>
          ) : null}
          {size ? (
            <Svg width={size.width} height={size.height} style={styles.picture}>
              {showGrid ? (
                <ChartProvider value={toChart(line1, size, line1NumberOfTicks)}>
                  <Grid svg={gridSvg} {...props.gridProps} />
                </ChartProvider>
              ) : null}
              <Curve {...line1} size={size} svg={props.line1Svg} />
              <Curve {...line2} size={size} svg={props.line2Svg} />
            </Svg>
          ) : null}
        </View>
        <TimeAxis
          data={props.xAxisData}
          formatLabel={props.xAxisFormatLabel}
          svg={axesSvg}
          plotWidth={plotSize?.width}
          {...props.xAxisProps}
        />
      </View>
      <YAxis
        data={[line2.yMin, line2.yMax]}
        numberOfTicks={props.line2NumberOfTicks}
        contentInset={DEFAULT_VERTICAL_CONTENT_INSET}
        formatLabel={props.line2YFormatLabel}
        svg={{ ...axesSvg, fill: props.line2AxisColor ?? axesSvg.fill }}
        style={yAxis}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  chart: { flexDirection: 'row', height: DEFAULT_CHART_HEIGHT },
  yAxis: { marginBottom: DEFAULT_X_AXIS_HEIGHT },
  column: { flex: 1 },
  plot: { flex: 1 },
  picture: { position: 'absolute' },
});
