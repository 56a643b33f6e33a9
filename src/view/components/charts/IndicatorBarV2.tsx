import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { padding, radius } from '@/view/sizes';

import { DEFAULT_INDICATOR_SQUARE_WIDTH } from './constants';
import { DashedStem } from './DashedStem';
import { keepInside, toMarker } from './markerGeometry';
import { toTimeScale, type Inset } from './scales';

interface Props {
  color: string;
  xAxisData: readonly number[];
  /** The time that is marked, and the value it has on the scale from yMin to yMax. */
  value: number;
  d: number;
  yMin: number;
  yMax: number;
  chartWidth: number;
  chartHeight: number;
  xAxisHeight: number;
  /** The room that the marked line leaves above and below itself. */
  contentInset?: Inset;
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
  renderLabel,
  style,
}: Props) => {
  const [panelHeight, setPanelHeight] = useState(0);
  const x = toTimeScale(xAxisData, chartWidth)(value);
  const { label, stem } = toMarker({
    value: d,
    range: [yMin, yMax],
    plotHeight: chartHeight - xAxisHeight,
    contentInset,
    reach: chartHeight / 6,
    labelHeight: panelHeight,
  });
  const place = {
    left: keepInside(x - LABEL_WIDTH / 2, LABEL_WIDTH, chartWidth),
    bottom: xAxisHeight + label,
    backgroundColor: color,
  };
  return (
    <View style={[styles.layer, style]}>
      <DashedStem x={x} bottom={xAxisHeight + stem.bottom} height={stem.height} color={color} />
      <View
        style={[styles.label, place]}
        onLayout={({ nativeEvent }) => setPanelHeight(nativeEvent.layout.height)}
      >
        {renderLabel?.()}
      </View>
    </View>
  );
};

const LABEL_WIDTH = 1.5 * DEFAULT_INDICATOR_SQUARE_WIDTH;

const styles = StyleSheet.create({
  layer: { position: 'absolute', bottom: 0, pointerEvents: 'none' },
  label: {
    position: 'absolute',
    width: LABEL_WIDTH,
    paddingVertical: padding.vertical.sm,
    borderRadius: radius.default,
    alignItems: 'center',
  },
});
