import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { hp, radius } from '@/view/sizes';
import { useFontScale } from '@/view/useFontScale';

import { DEFAULT_INDICATOR_SQUARE_HEIGHT, DEFAULT_INDICATOR_SQUARE_WIDTH } from './constants';
import { DashedStem } from './DashedStem';
import { BEHIND_LABEL, keepInside } from './markerGeometry';
import { toTimeScale } from './scales';

interface Props {
  color: string;
  xAxisData: readonly number[];
  /** The time that is marked. */
  value: number;
  chartWidth: number;
  chartHeight: number;
  xAxisHeight: number;
  renderLabel?: () => ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Marks a time over the whole height of a chart, with a label on top. */
export const IndicatorBar = ({
  color,
  xAxisData,
  value,
  chartWidth,
  chartHeight,
  xAxisHeight,
  renderLabel,
  style,
}: Props) => {
  const width = DEFAULT_INDICATOR_SQUARE_WIDTH * useFontScale();
  const height = chartHeight - xAxisHeight + hp(0.53);
  const x = toTimeScale(xAxisData, chartWidth)(value);
  const label = {
    width,
    left: keepInside(x - width / 2, width, chartWidth),
    bottom: xAxisHeight + height,
    backgroundColor: color,
  };
  return (
    <View style={[styles.layer, style]}>
      <DashedStem x={x} bottom={xAxisHeight} height={height + BEHIND_LABEL} color={color} />
      <View style={[styles.label, label]}>{renderLabel?.()}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  layer: { position: 'absolute', bottom: 0, pointerEvents: 'none' },
  label: {
    position: 'absolute',
    minHeight: DEFAULT_INDICATOR_SQUARE_HEIGHT,
    borderRadius: radius.default,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
