import isSame from 'fast-deep-equal';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { svgIcons } from '@/assets/icons';
import { useIsToday } from '@/screens/common/useToday';
import { CORE_CONSTANT } from '@/store/core/constant';
import { dateTime, t } from '@/translations';
import {
  DEFAULT_CHART_HEIGHT,
  DEFAULT_INDICATOR_SQUARE_HEIGHT,
  DEFAULT_VERTICAL_CONTENT_INSET,
  DEFAULT_X_AXIS_HEIGHT,
  IndicatorBar,
  PointChart,
  SpokenChart,
  TwoLineChart,
  useThemedColor,
  useYAxisWidth,
} from '@/view/components/charts';
import { Caption, CaptionSmall, Paragraph, SvgUri, tabular } from '@/view/components/uiComponents';
import { hd, margin, padding } from '@/view/sizes';
import { useTheme } from '@/view/theme';
import { useFontScale, useIsLargePrint } from '@/view/useFontScale';

import { CHART_RANGE, type SensorChartPoint, type SensorDayData } from './dayPoints';
import { sensorColors } from './sensorLegend';
import { DAY_CHART_WIDTH } from './ServicePicture';

interface Props {
  deviceId: string;
  deviceName: string;
  deviceModel: string;
  selectedDate: number;
  /** Whether the server has responded for this day. */
  isDayLoaded?: boolean;
  temperatureVisible: boolean;
  humidityVisible: boolean;
  magneticVisible: boolean;
  touchData?: SensorDayData;
}

const { TEMPERATURE, HUMIDIDY } = CHART_RANGE;
const HOUR = 3600;
const ICON = hd(14);
const noPoints: never[] = [];

/** A sensor's day: temperature, humidity, the events of its magnet, and the latest values. */
export const SensorChart = memo(
  ({
    deviceName,
    deviceModel,
    selectedDate,
    isDayLoaded = false,
    temperatureVisible,
    humidityVisible,
    magneticVisible,
    touchData,
  }: Props) => {
    const { colors } = useTheme();
    const toShade = useThemedColor();
    const { temperature, humidity, magnet } = touchData?.sensors ?? {};
    const temperatures = temperature?.data ?? noPoints;
    const humidities = humidity?.data ?? noPoints;
    const slots = toXAxis(temperatures);
    const axis = toXAxisPointData(slots);
    const last = temperatures.findLast(isMeasured);
    const isToday = useIsToday(selectedDate);
    // Leaves space for the marker, which appears with the first value and grows with the text size.
    const underMarker = { marginTop: DEFAULT_INDICATOR_SQUARE_HEIGHT * useFontScale() };
    const yAxisWidth = useYAxisWidth();
    const hours = useIsLargePrint() ? 12 : 6;
    const overlay = {
      chartWidth: DAY_CHART_WIDTH - 2 * yAxisWidth,
      style: { left: yAxisWidth },
    };
    const toStroke = (color: string, isVisible: boolean) => ({
      stroke: last && isVisible ? color : 'transparent',
    });
    const renderLabel = () => (
      <>
        <MarkerText>{last?.label ?? '?℃'}</MarkerText>
        <MarkerText>
          {humidities.find(({ timestamp }) => timestamp === last?.timestamp)?.label ?? '?%'}
        </MarkerText>
      </>
    );
    const lines = [
      { name: t('Temperature'), unit: '℃', values: temperatureVisible ? temperatures : noPoints },
      { name: t('Humidity'), unit: '%', values: last && humidityVisible ? humidities : noPoints },
    ];
    if (isDayLoaded && !last) {
      return (
        <View style={styles.sensor}>
          <SensorChartTitle deviceName={deviceName} deviceModel={deviceModel} />
          <View style={[styles.nothing, isToday && underMarker]}>
            <Paragraph center color={colors.caption}>
              {t('There is nothing to show for this day.')}
            </Paragraph>
          </View>
        </View>
      );
    }
    return (
      <View style={styles.sensor}>
        <SensorChartTitle deviceName={deviceName} deviceModel={deviceModel} />
        <SpokenChart
          title={deviceName}
          from={toMoment(temperatures.find(isMeasured))}
          to={toMoment(last)}
          lines={lines.map((line) => ({ ...line, values: toValues(line.values) }))}
          style={isToday && underMarker}
        >
          <TwoLineChart
            width={DAY_CHART_WIDTH}
            line1Data={temperatures}
            line1XAccessor={toTimestamp}
            line1YAccessor={toHeightOf(temperatures, TEMPERATURE)}
            line1Svg={toStroke(sensorColors.temperature, temperatureVisible)}
            line1YMin={TEMPERATURE.MIN}
            line1YMax={TEMPERATURE.MAX}
            line1YFormatLabel={(value) => `${value}℃`}
            line2Data={humidities}
            line2XAccessor={toTimestamp}
            line2YAccessor={toHeightOf(humidities, HUMIDIDY)}
            line2Svg={toStroke(sensorColors.humidity, humidityVisible)}
            line2YMin={HUMIDIDY.MIN}
            line2YMax={HUMIDIDY.MAX}
            line2YFormatLabel={(value) => `${value}%`}
            xAxisData={axis}
            xAxisFormatLabel={(_, index) => toHourLabel(index / 2, hours)}
          />
          <PointChart
            {...overlay}
            visible={!!last && magneticVisible}
            pointData={magnet?.data ?? noPoints}
            pointSize={ICON}
            renderPoint={() => (
              <SvgUri
                svgXmlData={svgIcons.magnetic}
                width={ICON}
                height={ICON}
                fill={toShade(sensorColors.magnetic)}
              />
            )}
            xAxisData={axis}
            xAxisHeight={DEFAULT_X_AXIS_HEIGHT + DEFAULT_VERTICAL_CONTENT_INSET.bottom}
          />
          {isToday && last ? (
            <IndicatorBar
              {...overlay}
              color={colors.caption}
              value={last.timestamp}
              xAxisData={slots}
              chartHeight={DEFAULT_CHART_HEIGHT - DEFAULT_VERTICAL_CONTENT_INSET.top}
              xAxisHeight={DEFAULT_X_AXIS_HEIGHT}
              renderLabel={renderLabel}
            />
          ) : null}
        </SpokenChart>
      </View>
    );
  },
  isSame,
);
SensorChart.displayName = 'SensorChart';

/** The icon and the name of a sensor. */
export const SensorChartTitle = ({
  deviceName,
  deviceModel,
}: Pick<Props, 'deviceName' | 'deviceModel'>) => (
  <View style={styles.title}>
    <TitleIcon model={deviceModel} />
    <Caption numberOfLines={1} style={styles.name}>
      {deviceName}
    </Caption>
  </View>
);

const TitleIcon = ({ model }: { model: string }) => {
  const { colors } = useTheme();
  return model === CORE_CONSTANT.DEVICE.MODEL.GAS_ALARM ? (
    // At a smaller size, its thin lines would fade.
    <SvgUri svgXmlData={svgIcons.gasAlarmFront} height={hd(32)} fill="white" />
  ) : (
    <SvgUri svgXmlData={svgIcons.sensorIcon} height={hd(20)} fill={colors.text} />
  );
};

const MarkerText = ({ children }: { children: string }) => {
  const { colors } = useTheme();
  return (
    <CaptionSmall bold color={colors.surface} style={tabular}>
      {children}
    </CaptionSmall>
  );
};

const isMeasured = ({ leak, isBefore, isAfter }: SensorChartPoint) =>
  !leak && !isBefore && !isAfter;

/** The measured values, even outside of the chart's range. */
const toValues = (points: readonly SensorChartPoint[]) =>
  points.filter(isMeasured).map(({ label = '' }) => parseFloat(label));

const toMoment = (point?: SensorChartPoint) =>
  point ? dateTime.unix(point.timestamp).format(t('M month D day HHmm')) : '';

const toTimestamp = ({ item }: { item: SensorChartPoint }) => item.timestamp;

/**
 * Returns an accessor for the height of a line's points within the chart's range. Null leaves a gap
 * before the first measured value, and in the future.
 */
const toHeightOf = (
  points: readonly SensorChartPoint[],
  { MIN, MAX }: { MIN: number; MAX: number },
) => {
  const start = points.find(isMeasured)?.timestamp ?? Infinity;
  return ({ item: { timestamp, value, isAfter } }: { item: SensorChartPoint }) =>
    timestamp < start || isAfter ? null : Math.min(MAX, Math.max(MIN, value));
};

const toXAxis = (points: readonly SensorChartPoint[]) => points.map(({ timestamp }) => timestamp);

/** The axis needs one more point than there are half hours. */
const toXAxisPointData = (slots: readonly number[]) =>
  slots.length ? [...slots, slots.at(-1)! + HOUR] : [];

const toHourLabel = (hour: number, step: number) =>
  hour % step === 0 ? t('Hour hour', { hour }) : null;

const styles = StyleSheet.create({
  sensor: { paddingTop: padding.vertical.md },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: margin.horizontal.md,
    paddingHorizontal: padding.horizontal.md,
    marginBottom: margin.vertical.md,
  },
  name: { flex: 1 },
  // As high as the chart that it replaces.
  nothing: { height: DEFAULT_CHART_HEIGHT, alignItems: 'center', justifyContent: 'center' },
});
