import { useId, useMemo } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Defs, Line, LinearGradient, Path, Stop, Svg } from 'react-native-svg';

import { SiteImageIcon } from '@/view/components/formComponents';
import { Paragraph } from '@/view/components/uiComponents';
import {
  borderWidth,
  height as heights,
  iconContainerSize,
  iconSize,
  padding,
  width as widths,
} from '@/view/sizes';
import { useTheme } from '@/view/theme';

import {
  calcXScale,
  calcYScale,
  toAreaPath,
  toChartData,
  toLinePath,
  toMeanLabel,
  toMeanPosition,
  toPointPosition,
  toXDomain,
  type GraphItems,
} from './graph';

interface Props {
  items: GraphItems;
  /** Whether the home itself is shown. */
  visible: boolean;
  style?: StyleProp<ViewStyle>;
}

const WIDTH = widths.comparisonChart.chart;
const HEIGHT = heights.comparisonChart.chart;
const ICON = iconContainerSize.comparison;

/** How many households use how much, with their mean and the home's own forecast. */
export const ComparisonGraph = ({ items, visible, style }: Props) => {
  const { colors, gradient } = useTheme();
  const id = useId();
  const { x, y, line, area } = useMemo(() => {
    const x = calcXScale(toXDomain(items), WIDTH);
    const y = calcYScale([0, 1], HEIGHT, borderWidth.bold);
    const datas = toChartData(items);
    return { x, y, line: toLinePath({ datas, x, y }), area: toAreaPath({ datas, x, y }) };
  }, [items]);
  const mean = toMeanPosition({ items, x, y });
  const [top, bottom] = gradient.primary.colors;
  return (
    <View style={[styles.canvas, style]}>
      <Svg width={WIDTH} height={HEIGHT + borderWidth.bold} aria-hidden>
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={top} />
            <Stop offset="1" stopColor={bottom} stopOpacity={0} />
          </LinearGradient>
        </Defs>
        {line ? (
          <>
            <Path d={area} fill={`url(#${id})`} />
            <Path d={line} fill="none" stroke={colors.primary} strokeWidth={borderWidth.bold} />
          </>
        ) : null}
        {mean ? (
          <Line
            x1={mean.x}
            x2={mean.x}
            y1={mean.y1}
            y2={mean.y2}
            stroke={colors.primary}
            strokeWidth={2}
            strokeDasharray={[2, 2]}
          />
        ) : null}
      </Svg>
      {mean ? (
        <Paragraph
          center
          color={colors.primary}
          style={[styles.mean, { left: mean.x - WIDTH / 2 }]}
        >
          {toMeanLabel(items)}
        </Paragraph>
      ) : null}
      {visible &&
        items.points.map(({ siteId, value }) => {
          const place = toPointPosition({ point: value, items, x, y });
          return place ? (
            <SiteImageIcon
              key={siteId}
              siteId={siteId}
              size={ICON}
              iconSize={iconSize.xs}
              style={[styles.home, { left: place.x - ICON / 2, top: place.y - ICON }]}
            />
          ) : null;
        })}
    </View>
  );
};

const styles = StyleSheet.create({
  canvas: { width: WIDTH, paddingBottom: 2 * padding.vertical.xl },
  mean: { position: 'absolute', top: HEIGHT + padding.vertical.sm, width: WIDTH },
  home: { position: 'absolute' },
});
