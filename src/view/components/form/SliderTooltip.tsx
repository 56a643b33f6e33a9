import { StyleSheet, View } from 'react-native';

import { borderWidth, height, radius, width } from '../../sizes';
import { useTheme } from '../../theme';
import { Paragraph, tabular } from '../typography';

interface Props {
  value: number;
  left: number;
}

const WIDTH = width.slider.tooltip;
const HEIGHT = height.slider.tooltip;
const ARROW = height.slider.tooltipArrow;
const BORDER = borderWidth.bold;

/** The value above the thumb, in a box whose arrow points down. */
export const SliderTooltip = ({ value, left }: Props) => {
  const { colors } = useTheme();
  const colours = { borderColor: colors.primary, backgroundColor: colors.surface };
  return (
    <View testID="slider_tooltip" style={[styles.box, colours, { left }]}>
      <Paragraph bold center numberOfLines={1} style={tabular}>
        {value}
      </Paragraph>
      <View style={[styles.arrow, styles.outer, { borderTopColor: colors.primary }]} />
      <View style={[styles.arrow, styles.inner, { borderTopColor: colors.surface }]} />
    </View>
  );
};

const toTriangle = (top: number, size: number) => ({
  top,
  left: (WIDTH - 2 * BORDER) / 2 - size,
  borderTopWidth: size,
  borderLeftWidth: size,
  borderRightWidth: size,
});

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    top: -HEIGHT,
    zIndex: 1,
    width: WIDTH,
    height: HEIGHT,
    justifyContent: 'center',
    borderWidth: BORDER,
    borderRadius: radius.sm,
    pointerEvents: 'none',
  },
  arrow: {
    position: 'absolute',
    width: 0,
    height: 0,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
  outer: toTriangle(HEIGHT - BORDER, ARROW),
  inner: toTriangle(HEIGHT - 2 * BORDER, ARROW - BORDER / 2),
});
