import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { fontSizes, padding, radius } from '@/view/sizes';
import { useFontScale } from '@/view/useFontScale';

import { DEFAULT_INDICATOR_SQUARE_WIDTH } from './constants';
import { DashedStem } from './DashedStem';
import { keepInside, toMarker } from './markerGeometry';
import { toExtent, toScale, toTimeScale, type Inset } from './scales';
import { useThemedColor } from './useThemedColor';

interface Props {
  color: string;
  xAxisData: readonly number[];
  /** The marked time. `d` is the line's value at that time. */
  value: number;
  d: number;
  yMin: number;
  yMax: number;
  chartWidth: number;
  chartHeight: number;
  xAxisHeight: number;
  /** The room that the marked line leaves above and below itself. */
  contentInset?: Inset;
  /** The values of all lines at each place of the axis. The label avoids covering them. */
  lines?: readonly (readonly (number | null | undefined)[])[];
  /** Without it the value is only a point. */
  renderLabel?: () => ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Marks one value of a line, with a label beside it. */
export const IndicatorBarV2 = ({
  color,
  xAxisData,
  value,
  d,
  yMin,
  yMax,
  chartWidth,
  chartHeight,
  xAxisHeight,
  contentInset,
  lines = [],
  renderLabel,
  style,
}: Props) => {
  const [panelHeight, setPanelHeight] = useState(0);
  const toShade = useThemedColor();
  const width = LABEL_WIDTH * useFontScale();
  const x = toTimeScale(xAxisData, chartWidth)(value);
  const left = keepInside(x - width / 2, width, chartWidth);
  const toPlace = toScale([0, chartWidth], toExtent(xAxisData));
  const hidden = lines.flatMap((line) =>
    line.slice(Math.floor(toPlace(left)), Math.ceil(toPlace(left + width)) + 1),
  );
  const { foot, label, stem } = toMarker({
    value: d,
    range: [yMin, yMax],
    plotHeight: chartHeight - xAxisHeight,
    contentInset,
    reach: chartHeight / 6,
    labelHeight: panelHeight,
    beside: toExtent([d, ...hidden]),
  });
  const place = { width, left, bottom: xAxisHeight + label, backgroundColor: color };
  return (
    <View style={[styles.layer, style]}>
      <View
        style={[
          styles.point,
          {
            left: x - POINT / 2,
            bottom: xAxisHeight + foot - POINT / 2,
            backgroundColor: toShade(color),
          },
        ]}
      />
      {renderLabel ? (
        <>
          <DashedStem x={x} bottom={xAxisHeight + stem.bottom} height={stem.height} color={color} />
          <View
            style={[styles.label, place]}
            onLayout={({ nativeEvent }) => setPanelHeight(nativeEvent.layout.height)}
          >
            {renderLabel()}
          </View>
        </>
      ) : null}
    </View>
  );
};

/** At least as wide as a time in words. */
const LABEL_WIDTH = Math.max(1.5 * DEFAULT_INDICATOR_SQUARE_WIDTH, 7.5 * fontSizes.chartAxes);
/** The diameter of the point. It shows the value even before a new day has a line. */
const POINT = 8;

const styles = StyleSheet.create({
  layer: { position: 'absolute', bottom: 0, pointerEvents: 'none' },
  point: { position: 'absolute', width: POINT, height: POINT, borderRadius: POINT / 2 },
  label: {
    position: 'absolute',
    paddingVertical: padding.vertical.sm,
    borderRadius: radius.default,
    alignItems: 'center',
  },
});
