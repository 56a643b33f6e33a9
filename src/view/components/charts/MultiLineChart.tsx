import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { palette } from '@/view/palette';
import { useTheme } from '@/view/theme';

import { CustomXAxis } from './CustomXAxis';
import { PartialLineChart, type LinePoint } from './PartialLineChart';
import type { Accessor } from './scales';
import type { XAxisProps } from './XAxis';

interface Props<Point1, Point2, Value, AxisPoint> {
  line1Data: readonly Point1[];
  line1YAccessor?: Accessor<Point1>;
  line1YMin: number;
  line1YMax: number;
  line1ChartVisible?: boolean;
  line2Data: readonly Point2[];
  line2YAccessor?: Accessor<Point2>;
  line2YMin: number;
  line2YMax: number;
  line2ChartVisible?: boolean;
  xAxisData: readonly Value[];
  toXAxisPointData: (data: readonly Value[]) => readonly AxisPoint[];
  xAxisXAccessor?: Accessor<AxisPoint, number>;
  formatLabel: XAxisProps<AxisPoint>['formatLabel'];
  xAxisChartStyle?: StyleProp<ViewStyle>;
  indexToClipFrom?: number;
  chartWidth: number;
  chartHeight: number;
  contentInset?: { top: number; bottom: number; left: number; right: number };
  style?: StyleProp<ViewStyle>;
}

/** Two lines over the same time, each only where it was measured. */
export const MultiLineChart = <
  Point1 extends LinePoint,
  Point2 extends LinePoint,
  Value,
  AxisPoint,
>({
  line1ChartVisible = true,
  line2ChartVisible = true,
  contentInset = { top: 25, bottom: 16, left: 17.5, right: 17.5 },
  chartHeight,
  indexToClipFrom,
  ...props
}: Props<Point1, Point2, Value, AxisPoint>) => {
  const { colors } = useTheme();
  const shared = { ...contentInset, chartHeight, indexToClipFrom, style: StyleSheet.absoluteFill };
  return (
    <View style={[styles.chart, { width: props.chartWidth }, props.style]}>
      <View style={{ height: chartHeight }}>
        {line1ChartVisible ? (
          <PartialLineChart
            {...shared}
            data={props.line1Data}
            yAccessor={props.line1YAccessor}
            yMin={props.line1YMin}
            yMax={props.line1YMax}
            fill={palette.comfort}
          />
        ) : null}
        {line2ChartVisible ? (
          <PartialLineChart
            {...shared}
            data={props.line2Data}
            yAccessor={props.line2YAccessor}
            yMin={props.line2YMin}
            yMax={props.line2YMax}
            fill={palette.caution}
          />
        ) : null}
      </View>
      <CustomXAxis
        data={props.toXAxisPointData(props.xAxisData)}
        xAccessor={props.xAxisXAccessor}
        formatLabel={props.formatLabel}
        contentInset={contentInset}
        barColor={colors.border}
        style={[styles.axis, props.xAxisChartStyle]}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  chart: { marginTop: 20, marginHorizontal: 10 },
  axis: { marginTop: 2 },
});
