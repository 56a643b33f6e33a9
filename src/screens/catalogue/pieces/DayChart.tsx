import { View } from 'react-native';

import { svgIcons } from '@/assets/icons';
import {
  DEFAULT_CHART_HEIGHT,
  DEFAULT_INDICATOR_SQUARE_HEIGHT,
  DEFAULT_VERTICAL_CONTENT_INSET,
  DEFAULT_X_AXIS_HEIGHT,
  IndicatorBar,
  IndicatorBarV2,
  LineNames,
  PointChart,
  TwoLineChart,
  useSize,
  useYAxisWidth,
} from '@/view/components/charts';
import { CaptionSmall, SvgUri, tabular } from '@/view/components/uiComponents';

import { palette } from '@/view/palette';
import { hp } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { dayAxis, toTime, type Slot } from './sampleDay';

interface Props {
  slots: readonly Slot[];
  /** Hours at which a door was opened. */
  openings?: readonly number[];
  /** Marks the last measured half hour: over the whole height, or at its value. */
  marker?: 'time' | 'value';
  isHumidityVisible?: boolean;
}

const WARM = palette.sWarning;
const MOIST = palette.base;
const ICON = hp(1.87);
const FLOOR = DEFAULT_X_AXIS_HEIGHT + DEFAULT_VERTICAL_CONTENT_INSET.bottom;

/** A day as the sensors' screens show it. */
export const DayChart = ({ slots, openings = [], marker, isHumidityVisible = true }: Props) => {
  const { colors } = useTheme();
  const { size, onLayout } = useSize();
  const yAxisWidth = useYAxisWidth();
  const chartWidth = (size?.width ?? 0) - 2 * yAxisWidth;
  const last = slots.findLast(({ temperature }) => temperature !== null);
  const plot = { xAxisData: dayAxis, chartWidth, style: { left: yAxisWidth } };
  const label = () => (
    <>
      <CaptionSmall bold color={palette.white} style={tabular}>
        {last?.temperature}℃
      </CaptionSmall>
      <CaptionSmall bold color={palette.white} style={tabular}>
        {last?.humidity}%
      </CaptionSmall>
    </>
  );
  return (
    <View>
      <View
        onLayout={onLayout}
        style={{ marginTop: marker === 'time' ? DEFAULT_INDICATOR_SQUARE_HEIGHT : 0 }}
      >
        <TwoLineChart
          line1Data={slots}
          line1XAccessor={({ item }) => item.timestamp}
          line1YAccessor={({ item }) => item.temperature}
          line1Svg={{ stroke: WARM }}
          line1YMin={0}
          line1YMax={40}
          line1YFormatLabel={(value) => `${value}℃`}
          line2Data={slots}
          line2XAccessor={({ item }) => item.timestamp}
          line2YAccessor={({ item }) => item.humidity}
          line2Svg={{ stroke: isHumidityVisible ? MOIST : 'transparent' }}
          line2YMin={0}
          line2YMax={100}
          line2YFormatLabel={(value) => `${value}%`}
          xRange={[0, toTime(24)]}
          xAxisData={dayAxis}
          xAxisFormatLabel={(_, index) => (index % 12 ? null : `${index / 2}時`)}
        />
        <PointChart
          {...plot}
          pointData={openings.map((hour) => ({ timestamp: toTime(hour) }))}
          pointSize={ICON}
          renderPoint={() => (
            <SvgUri svgXmlData={svgIcons.magnetic} width={ICON} height={ICON} fill={colors.text} />
          )}
          xAxisHeight={FLOOR}
        />
        {marker === 'time' && last ? (
          <IndicatorBar
            {...plot}
            color={palette.grey850}
            value={last.timestamp}
            chartHeight={DEFAULT_CHART_HEIGHT - DEFAULT_VERTICAL_CONTENT_INSET.top}
            xAxisHeight={DEFAULT_X_AXIS_HEIGHT}
            renderLabel={label}
          />
        ) : null}
        {marker === 'value' && last ? (
          <IndicatorBarV2
            {...plot}
            color={WARM}
            value={last.timestamp}
            d={last.temperature ?? 0}
            yMin={0}
            yMax={40}
            chartHeight={DEFAULT_CHART_HEIGHT}
            xAxisHeight={DEFAULT_X_AXIS_HEIGHT}
            contentInset={DEFAULT_VERTICAL_CONTENT_INSET}
            renderLabel={label}
          />
        ) : null}
      </View>
      <LineNames
        lines={[
          { name: '温度', color: WARM },
          { name: '湿度', color: MOIST },
          { name: '開閉', color: colors.text, isPoint: true },
        ]}
      />
    </View>
  );
};
