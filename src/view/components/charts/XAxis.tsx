import { View, type StyleProp, type ViewStyle } from 'react-native';

import { AxisLabel, type AxisTextAttributes } from './AxisLabel';
import { toExtent, toIndex, toScale, type Accessor, type Inset, type Scale } from './scales';
import { useSize } from './useSize';

interface Labels<Item> {
  data: readonly Item[];
  xAccessor?: Accessor<Item, number>;
  /** Returns the text of a label. Without a text, the place stays empty. */
  formatLabel: (value: Item, index: number) => string | number | null | undefined;
  svg?: AxisTextAttributes;
}

export interface XAxisProps<Item> extends Labels<Item> {
  contentInset?: Inset;
  style?: StyleProp<ViewStyle>;
}

/** The labels below a chart, evenly spaced unless the accessor tells their places. */
export const XAxis = <Item,>({ contentInset = {}, style, ...labels }: XAxisProps<Item>) => {
  const { size, onLayout } = useSize(style);
  const { data, xAccessor = toIndex } = labels;
  const { left = 0, right = 0 } = contentInset;
  const range = toExtent(data.map((item, index) => xAccessor({ item, index })));
  return (
    <View style={style} onLayout={onLayout}>
      {size ? (
        <XLabel {...labels} x={toScale(range, [left, size.width - right])} y={size.height / 2} />
      ) : null}
    </View>
  );
};

interface XLabelProps<Item> extends Labels<Item> {
  x: Scale;
  y: number;
}

export const XLabel = <Item,>({
  data,
  xAccessor = toIndex,
  formatLabel,
  svg,
  x,
  y,
}: XLabelProps<Item>) =>
  data.map((item, index) => {
    const label = formatLabel(item, index) ?? '';
    return label === '' ? null : (
      <AxisLabel key={index} x={x(xAccessor({ item, index }))} y={y} svg={svg}>
        {String(label)}
      </AxisLabel>
    );
  });
