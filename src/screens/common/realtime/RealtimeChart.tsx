import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  Circle,
  Defs,
  LinearGradient,
  Line,
  Path,
  Stop,
  Svg,
  type CircleProps,
  type LineProps,
} from 'react-native-svg';

import type { RealtimeSample } from '@/api/enertalk';
import { AxisLabel, type AxisTextAttributes } from '@/view/components/charts/AxisLabel';
import { toAreaPath, type Place } from '@/view/components/charts/linePath';
import { Caption } from '@/view/components/uiComponents';
import { borderWidth, height as heights, padding, wd, windowSize } from '@/view/sizes';
import { useTheme } from '@/view/theme';
import { useFontScale, useIsLargePrint } from '@/view/useFontScale';

import { toRealtimeScale, getRecentValues, type Display } from './scale';

export interface RealtimeChartProps {
  height?: number;
  width?: number;
  contentInset?: { top?: number; left?: number; right?: number };
  /** The colours of the area at its top and at its bottom. */
  areaGradient?: readonly [string, string];
  chartBackgroundColor?: string;
  pointCircleProps?: CircleProps;
  yAxisLineProps?: LineProps;
  yAxisTextProps?: AxisTextAttributes;
  isLeftYAxis?: boolean;
  visibleUnit?: boolean;
}

interface Props extends RealtimeChartProps {
  samples: readonly RealtimeSample[];
  display: Display;
}

const RADIUS = heights.realtimeChart.point / 2;

/** An area chart of the latest samples. */
export const RealtimeChart = ({
  samples,
  display,
  height = heights.realtimeChart.chart,
  width = windowSize.width,
  contentInset,
  areaGradient,
  chartBackgroundColor,
  pointCircleProps,
  yAxisLineProps,
  yAxisTextProps,
  isLeftYAxis = true,
  visibleUnit = true,
}: Props) => {
  const { colors, gradient } = useTheme();
  const id = useId();
  const labelWidth = wd(44) * useFontScale();
  const [top, bottom] = areaGradient ?? gradient.primary.colors;

  const values = getRecentValues(samples, display);
  const { min, max, unit, ticks } = toRealtimeScale(values, display);
  const inset = {
    top: Caption.FONT_SIZE,
    left: (isLeftYAxis ? labelWidth : 0) + 2 * RADIUS,
    right: (isLeftYAxis ? 0 : labelWidth) + 2 * RADIUS,
    ...contentInset,
  };
  const ground = height - Caption.FONT_SIZE;
  const toY = (value: number) =>
    Math.round(ground - ((value - min) / (max - min || 1)) * (ground - inset.top));
  const toX = (index: number) => {
    const share = values.length > 1 ? index / (values.length - 1) : 0.5;
    return Math.round(inset.left + share * (width - inset.left - inset.right));
  };
  const places = values.map((value, index) => ({ x: toX(index), y: toY(value) }));

  return (
    <View>
      {visibleUnit ? (
        <Caption color={colors.caption} style={isLeftYAxis ? styles.left : styles.right}>
          {values.length ? unit : ' '}
        </Caption>
      ) : null}
      <View style={{ width, height, backgroundColor: chartBackgroundColor }}>
        <RealtimeYAxis
          ticks={ticks.map(({ value, label }) => ({ y: toY(value), label }))}
          width={width}
          height={height}
          labelWidth={labelWidth}
          isLeftYAxis={isLeftYAxis}
          yAxisLineProps={yAxisLineProps}
          yAxisTextProps={yAxisTextProps}
        />
        <View style={StyleSheet.absoluteFill}>
          <Svg width={width} height={height} aria-hidden>
            <Defs>
              <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
                <Stop offset="0" stopColor={top} stopOpacity={0.7} />
                <Stop offset="1" stopColor={bottom} stopOpacity={0.1} />
              </LinearGradient>
            </Defs>
            <Path d={toAreaPath(places, toY(min))} fill={`url(#${id})`} />
            <RealtimePoints
              places={places}
              fill={top}
              stroke={colors.onPrimary}
              {...pointCircleProps}
            />
          </Svg>
        </View>
      </View>
    </View>
  );
};

interface YAxisProps extends Pick<
  RealtimeChartProps,
  'isLeftYAxis' | 'yAxisLineProps' | 'yAxisTextProps'
> {
  ticks: { y: number; label: string }[];
  width: number;
  height: number;
  labelWidth: number;
}

/** The lines behind the area, each with its label in a column beside them. */
const RealtimeYAxis = ({
  ticks,
  width,
  height,
  labelWidth,
  isLeftYAxis,
  yAxisLineProps,
  yAxisTextProps,
}: YAxisProps) => {
  const { colors } = useTheme();
  // In large print, only every second line has a label.
  const every = useIsLargePrint() ? 2 : 1;
  return (
    <View style={StyleSheet.absoluteFill}>
      <Svg width={width} height={height} aria-hidden>
        {ticks.map(({ y }) => (
          <Line
            key={y}
            x1={isLeftYAxis ? labelWidth : 0}
            x2={isLeftYAxis ? width : width - labelWidth}
            y1={y}
            y2={y}
            stroke={colors.border}
            strokeWidth={1}
            strokeDasharray={[2, 2]}
            {...yAxisLineProps}
          />
        ))}
      </Svg>
      {ticks.map(({ y, label }, index) =>
        index % every ? null : (
          <AxisLabel
            key={y}
            x={isLeftYAxis ? labelWidth / 2 : width - labelWidth / 2}
            y={y}
            svg={{ fontSize: Caption.FONT_SIZE, fill: colors.caption, ...yAxisTextProps }}
          >
            {label}
          </AxisLabel>
        ),
      )}
    </View>
  );
};

const RealtimePoints = ({ places, ...circle }: CircleProps & { places: Place[] }) =>
  places.map(({ x, y }) => (
    <Circle key={x} cx={x} cy={y} r={RADIUS} strokeWidth={borderWidth.bold} {...circle} />
  ));

const styles = StyleSheet.create({
  left: { marginLeft: padding.horizontal.md },
  right: { marginRight: padding.horizontal.md, textAlign: 'right' },
});
