import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { hp, radius } from '@/view/sizes';

import {
  DEFAULT_INDICATOR_SQUARE_HEIGHT,
  DEFAULT_INDICATOR_SQUARE_WIDTH as WIDTH,
} from './constants';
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
  const height = chartHeight - xAxisHeight + hp(0.53);
  const x = toTimeScale(xAxisData, chartWidth)(value);
  const label = {
    left: keepInside(x - WIDTH / 2, WIDTH, chartWidth),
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
    width: WIDTH,
    minHeight: DEFAULT_INDICATOR_SQUARE_HEIGHT,
    borderRadius: radius.default,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
