import { act, render, screen } from '@testing-library/react-native';
import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { Path } from 'react-native-svg';
import type { ReactTestInstance } from 'react-test-renderer';

import { DEFAULT_HORIZONTAL_CONTENT_INSET, IndicatorBar, PointChart, TwoLineChart } from '.';

const PLOT = { width: 240, height: 170 };
const HOUR = 3600;
const axis = Array.from({ length: 49 }, (_, index) => (index * HOUR) / 2);

/** Gives each view the size that the phone would: the time axis is wider than the plot. */
const layOut = () =>
  act(() => {
    for (const view of screen.UNSAFE_getAllByType(View)) {
      const { onLayout, style } = view.props as ViewProps;
      const { marginHorizontal = 0 } = StyleSheet.flatten(style) ?? {};
      const width = PLOT.width - 2 * Number(marginHorizontal);
      onLayout?.({ nativeEvent: { layout: { ...PLOT, width } } } as never);
    }
  });

const lines = () => screen.UNSAFE_getAllByType(Path).map(({ props }) => props as { d: string });

/** The horizontal centre of the box that contains an element. */
const placeOf = (drawn: ReactTestInstance) => {
  for (let view = drawn.parent; view; view = view.parent) {
    const { left, width } = (StyleSheet.flatten(view.props.style) ?? {}) as ViewStyle;
    if (left !== undefined) return Number(left) + Number(width) / 2;
  }
  throw new Error('It has no place of its own');
};

const Day = ({
  hours,
  isHumidityVisible = true,
}: {
  hours: number;
  isHumidityVisible?: boolean;
}) => (
  <TwoLineChart
    line1Data={axis.filter((time) => time <= hours * HOUR)}
    line1XAccessor={({ item }) => item}
    line1YAccessor={() => 20}
    line1YMin={0}
    line1YMax={40}
    line1YFormatLabel={(value) => `${value}℃`}
    line2Data={axis}
    line2XAccessor={({ item }) => item}
    line2YAccessor={({ index }) => index}
    line2YMin={0}
    line2YMax={100}
    line2YFormatLabel={(value) => `${value}%`}
    line2Svg={{ stroke: isHumidityVisible ? 'blue' : 'transparent' }}
    xRange={[0, 24 * HOUR]}
    xAxisData={axis}
    xAxisFormatLabel={(_, index) => (index % 12 ? null : `${index / 2}時`)}
  />
);

test('readings until 15:00 end at 15:00, and hiding one line leaves the other', () => {
  render(<Day hours={15} />);
  layOut();
  const [temperature] = lines();
  const ends = temperature!.d.match(/[\d.]+/g)!;
  expect(Number(ends.at(-2))).toBeCloseTo((15 / 24) * PLOT.width);

  screen.rerender(<Day hours={15} isHumidityVisible={false} />);
  expect(lines()[0]!.d).toBe(temperature!.d);
});

test('an event and a marker at 12:00 stand above the label of 12:00', () => {
  render(
    <>
      <Day hours={24} />
      <PointChart
        pointData={[{ timestamp: 12 * HOUR }]}
        pointSize={14}
        renderPoint={() => <View testID="event" />}
        xAxisData={axis}
        xAxisHeight={30}
        chartWidth={PLOT.width}
      />
      <IndicatorBar
        color="black"
        value={12 * HOUR}
        xAxisData={axis}
        chartWidth={PLOT.width}
        chartHeight={200}
        xAxisHeight={30}
        renderLabel={() => <View testID="now" />}
      />
    </>,
  );
  layOut();
  const label = placeOf(screen.getByText('12時')) - DEFAULT_HORIZONTAL_CONTENT_INSET.left;
  expect(label).toBeCloseTo(PLOT.width / 2);
  expect(placeOf(screen.getByTestId('event'))).toBeCloseTo(label);
  expect(placeOf(screen.getByTestId('now'))).toBeCloseTo(label);
});

test('both scales have their labels on the lines of the grid', () => {
  render(<Day hours={24} />);
  layOut();
  for (const label of ['0℃', '20℃', '40℃', '0%', '50%', '100%']) screen.getByText(label);
  expect(screen.queryByText('20%')).toBeNull();
});
