import { View, type StyleProp, type ViewStyle } from 'react-native';

import { AxisLabel, type AxisTextAttributes } from './AxisLabel';
import { DEFAULT_NUMBER_OF_TICKS } from './constants';
import { toExtent, toHeightScale, toItself, toTicks, type Accessor, type Inset } from './scales';
import { useSize } from './useSize';

interface Props<Item> {
  /** Its smallest and largest values are the ends of the axis, unless `min` and `max` are set. */
  data: readonly Item[];
  yAccessor?: Accessor<Item>;
  min?: number;
  max?: number;
  numberOfTicks?: number;
  contentInset?: Inset;
  formatLabel?: (value: number, index: number) => string | number | null | undefined;
  svg?: AxisTextAttributes;
  style?: StyleProp<ViewStyle>;
}

/** The labels beside a chart, each at the height where the chart draws its value. */
export const YAxis = <Item,>({
  data,
  yAccessor = toItself,
  min,
  max,
  numberOfTicks = DEFAULT_NUMBER_OF_TICKS,
  contentInset,
  formatLabel = (value) => value,
  svg,
  style,
}: Props<Item>) => {
  const { size, onLayout } = useSize(style);
  const [least, largest] = toExtent(data.map((item, index) => yAccessor({ item, index })));
  const range = [min ?? least, max ?? largest] as const;
  const y = toHeightScale(range, size?.height ?? 0, contentInset);
  return (
    <View style={style} onLayout={onLayout}>
      {size
        ? toTicks(range, numberOfTicks).map((tick, index) => (
            <AxisLabel key={tick} x={size.width / 2} y={y(tick)} svg={svg}>
              {String(formatLabel(tick, index) ?? '')}
            </AxisLabel>
          ))
        : null}
    </View>
  );
};
