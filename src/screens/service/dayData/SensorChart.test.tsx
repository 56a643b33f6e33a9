import { act, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { dateTime } from '@/translations/dateTime';
import { PointChart, TwoLineChart } from '@/view/components/charts';
import { darkTheme, ThemeContext } from '@/view/theme';

import {
  toHalfHourSlots,
  toHumidityPoints,
  toTemperaturePoints,
  type SensorChartPoint,
} from './dayPoints';
import { SensorChart } from './SensorChart';
import { sensorLegend } from './sensorLegend';
import { SensorVisibleButton } from './SensorVisibleButton';

const today = dateTime().startOf('day').valueOf();
const slots = toHalfHourSlots(today);

/** A line with a value for the first half hour only, or with none. */
const toLine = (value: number | null, unit: string): SensorChartPoint[] =>
  slots.map((timestamp, index) =>
    index === 0 && value !== null
      ? { timestamp, value, label: `${value}${unit}`, leak: false }
      : { timestamp, value: value ?? 0, leak: true },
  );

type Props = ComponentProps<typeof SensorChart>;

const show = (temperature: number | null, humidity: number | null, more: Partial<Props> = {}) =>
  render(
    <SensorChart
      deviceId="door1"
      deviceName="玄関"
      deviceModel="touch"
      selectedDate={today}
      temperatureVisible
      humidityVisible
      magneticVisible
      touchData={{
        id: 'door1',
        name: '玄関',
        sensors: {
          temperature: { data: toLine(temperature, '℃') },
          humidity: { data: toLine(humidity, '%') },
          magnet: { data: [{ timestamp: slots[2]!, value: 1 }] },
        },
      }}
      {...more}
    />,
  );

const isDrawn = () => {
  const { line1Svg, line2Svg } = screen.UNSAFE_getByType(TwoLineChart).props;
  return {
    temperature: line1Svg?.stroke !== 'transparent',
    humidity: line2Svg?.stroke !== 'transparent',
    magnet: screen.UNSAFE_getByType(PointChart).props.visible,
  };
};

/** Returns the heights of both lines in the first half hours of the day. Null is a gap. */
const getHeights = (count: number) => {
  const { line1Data, line1YAccessor, line2Data, line2YAccessor } = screen.UNSAFE_getByType(
    TwoLineChart,
  ).props as ComponentProps<typeof TwoLineChart<SensorChartPoint, SensorChartPoint>>;
  return [
    line1Data.map((item, index) => line1YAccessor?.({ item, index })),
    line2Data.map((item, index) => line2YAccessor?.({ item, index })),
  ].map((heights) => heights.slice(0, count));
};

test('hides only the line that is turned off', () => {
  show(45, 51, { temperatureVisible: false });
  expect(isDrawn()).toEqual({ temperature: false, humidity: true, magnet: true });
  screen.getByText('45℃');
  screen.getByText('51%');
  const { line1YAccessor, line1Data } = screen.UNSAFE_getByType(TwoLineChart).props;
  expect(line1YAccessor?.({ item: line1Data[0], index: 0 })).toBe(40);
});

test('draws nothing without a temperature', () => {
  show(null, 51);
  expect(isDrawn()).toEqual({ temperature: false, humidity: false, magnet: false });
  expect(screen.queryByText('51%')).toBeNull();
});

test('shows "?" for a missing humidity', () => {
  show(20, null);
  screen.getByText('?%');
});

test('draws each line from its first value on, and repeats a value only after that', () => {
  const yesterday = dateTime(today).subtract(1, 'day').valueOf();
  const day = toHalfHourSlots(yesterday);
  const toLineOf = (values: (number | null)[]) => ({
    slots: day,
    records: values.map((d) => ({ ts: 0, d })),
    createdAt: day[1],
  });
  const sensors = {
    temperature: { data: toTemperaturePoints(toLineOf([null, null, 20, null, 0, 21])) },
    humidity: { data: toHumidityPoints(toLineOf([null, null, null, null, 50])) },
    magnet: { data: [] },
  };
  show(null, null, { selectedDate: yesterday, touchData: { id: 'door1', name: '玄関', sensors } });
  expect(getHeights(7)).toEqual([
    [null, null, 20, 20, 0, 21, 21],
    [null, null, null, null, 50, 50, 50],
  ]);
});

test('draws no line for a humidity that was never measured', () => {
  show(20, null);
  expect(getHeights(2)).toEqual([
    [20, 20],
    [null, null],
  ]);
});

test('describes the visible lines to screen readers in one sentence', () => {
  const day = dateTime('2026-12-22').valueOf();
  const toData = (values: (number | null)[], unit: string) => ({
    data: toHalfHourSlots(day).map((timestamp, index): SensorChartPoint => {
      const value = values[index] ?? null;
      if (value === null) return { timestamp, value: 0, leak: true };
      return { timestamp, value: Math.max(0, value), label: `${value}${unit}`, leak: false };
    }),
  });
  const sensors = {
    temperature: toData([null, -3, 8.5, null, -1], '℃'),
    humidity: toData([null, 40, 62, 55, 51], '%'),
    magnet: { data: [] },
  };
  const of = { selectedDate: day, touchData: { id: 'door1', name: '玄関', sensors } };
  show(null, null, of);
  screen.getByRole('img', {
    name: '玄関、12月22日 00:30から12月22日 02:00まで、温度は最低-3℃、最高8.5℃、最後は-1℃、湿度は最低40%、最高62%、最後は51%',
  });
  screen.unmount();
  show(null, null, { ...of, humidityVisible: false });
  screen.getByRole('img', { name: /最後は-1℃$/ });
});

test('a past day has no marker', () => {
  show(21, 51, { selectedDate: today - 1 });
  expect(isDrawn()).toEqual({ temperature: true, humidity: true, magnet: true });
  expect(screen.queryByText('21℃')).toBeNull();
});

test('removes the marker at midnight', () => {
  jest.useFakeTimers({ now: dateTime().endOf('day').valueOf() - 1000 });
  show(21, 51);
  screen.getByText('21℃');
  act(() => jest.advanceTimersByTime(1500));
  expect(screen.queryByText('21℃')).toBeNull();
  jest.useRealTimers();
});

/** The relative luminance of a colour, from 0 to 1, for its contrast. */
const toLuminance = (colour: string) => {
  const channels = colour.startsWith('#')
    ? [1, 3, 5].map((index) => parseInt(colour.slice(index, index + 2), 16))
    : colour.match(/\d+/g)!.map(Number);
  const [red, green, blue] = channels.map((channel) => {
    const share = channel / 255;
    return share > 0.04045 ? ((share + 0.055) / 1.055) ** 2.4 : share / 12.92;
  });
  return 0.2126 * red! + 0.7152 * green! + 0.0722 * blue!;
};

test.each(sensorLegend)('the label of $type has enough contrast on a dark card', (entry) => {
  render(
    <ThemeContext.Provider value={darkTheme}>
      <SensorVisibleButton {...entry} visible size={16} onPress={() => {}} />
    </ThemeContext.Provider>,
  );
  const { color } = StyleSheet.flatten(screen.getByText(/./).props.style);
  const ground = toLuminance(darkTheme.colors.surface);
  expect((toLuminance(color) + 0.05) / (ground + 0.05)).toBeGreaterThan(4.5);
});
