import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { palette } from '@/view/palette';
import { useTheme } from '@/view/theme';

import { BarChartVerticalWithLabels, type LabelledBar } from './BarChartVerticalWithLabels';
import { CustomXAxis } from './CustomXAxis';
import { PartialLineChart, type LinePoint } from './PartialLineChart';
import type { Accessor } from './scales';
import type { XAxisProps } from './XAxis';

interface Props<Bar, Point, Value> {
  barData: readonly (Bar | null)[];
  barYAccessor?: Accessor<Bar>;
  barYMin: number;
  barYMax: number;
  barLabelColor?: (bar: Bar, point: Point | undefined) => string;
  barChartVisible?: boolean;
  lineData: readonly Point[];
  lineYAccessor?: Accessor<Point>;
  lineYMin: number;
  lineYMax: number;
  lineChartVisible?: boolean;
  xAxisData: readonly Value[];
  xAxisXAccessor?: Accessor<Value, number>;
  formatLabel: XAxisProps<Value>['formatLabel'];
  xAxisChartStyle?: StyleProp<ViewStyle>;
  horizontal?: boolean;
  indexToClipFrom?: number;
  chartHeight: number;
  style?: StyleProp<ViewStyle>;
}

const BAR = 34;
const EDGE = 17.5;

/** Labelled bars, and a line over the same days. */
export const BarLineChart = <Bar extends LabelledBar, Point extends LinePoint, Value>({
  barChartVisible = true,
  lineChartVisible = true,
  chartHeight,
  indexToClipFrom,
  style,
  ...props
}: Props<Bar, Point, Value>) => {
  const { colors } = useTheme();
  return (
    <View style={[styles.chart, { width: BAR * props.barData.length }, style]}>
      <View style={{ height: chartHeight }}>
        {barChartVisible ? (
          <BarChartVerticalWithLabels
            data={props.barData}
            yAccessor={props.barYAccessor}
            yMin={props.barYMin}
            yMax={props.barYMax}
            labelColor={props.barLabelColor}
            lineData={props.lineData}
            horizontal={props.horizontal}
            indexToClipFrom={indexToClipFrom}
            style={StyleSheet.absoluteFill}
          />
        ) : null}
        {lineChartVisible ? (
          <PartialLineChart
            data={props.lineData}
            yAccessor={props.lineYAccessor}
            yMin={props.lineYMin}
            yMax={props.lineYMax}
            left={EDGE}
            right={EDGE}
            fill={palette.caution}
            chartHeight={chartHeight}
            indexToClipFrom={indexToClipFrom}
            style={StyleSheet.absoluteFill}
          />
        ) : null}
      </View>
      <CustomXAxis
        data={props.xAxisData}
        xAccessor={props.xAxisXAccessor}
        formatLabel={props.formatLabel}
        contentInset={{ left: EDGE, right: EDGE }}
        barColor={colors.border}
        style={[styles.axis, props.xAxisChartStyle]}
      />
    </View>
  );
};

const styles = StyleSheet.create({ chart: { marginTop: 20 }, axis: { marginTop: 2 } });
