import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Path, Svg, type PathProps } from 'react-native-svg';

import { ChartProvider } from './ChartContext';
import { DEFAULT_NUMBER_OF_TICKS } from './constants';
import { toRoundedRect, toValuePosition } from './geometry';
import { calcIndexes, calcXScale, toExtent, toHeightScale, toItself, toTicks } from './scales';
import type { Accessor, Inset } from './scales';
import { useSize } from './useSize';

interface Props<Item> {
  data: readonly Item[];
  /** An entry without a value has a place, but no bar. */
  yAccessor?: Accessor<Item>;
  yMin?: number;
  yMax?: number;
  contentInset?: Inset;
  /** For every bar. A record's own `svg` and the fill in its `options` go before it. */
  svg?: PathProps;
  spacing?: number;
  style?: StyleProp<ViewStyle>;
  /** Laid over the bars, on their scales. */
  children?: ReactNode;
}

interface OwnLook {
  svg?: PathProps;
  options?: { fill?: string };
}

export const CustomBarChart = <Item,>({
  data,
  yAccessor = toItself,
  yMin = 0,
  yMax,
  contentInset,
  svg,
  spacing = 0.05,
  style,
  children,
}: Props<Item>) => {
  const { size, onLayout } = useSize();
  const { width, height } = size ?? { width: 0, height: 0 };
  const values = data.map((item, index) => yAccessor({ item, index }));
  const yRange = [yMin, yMax ?? toExtent(values)[1]] as const;
  const y = toHeightScale(yRange, height, contentInset);
  const x = calcXScale({
    width,
    domain: calcIndexes(data),
    contentInset,
    spacingInner: spacing,
    spacingOuter: spacing,
  });
  const bandwidth = x.bandwidth();
  const ground = y(yMin);
  // Bars that touch each other are parts of one strip.
  const corner = spacing ? Math.min(3, bandwidth / 2) : 0;
  const toBar = (value: number, index: number) => {
    const top = toValuePosition({ scale: y, value, height: ground, borderRadius: 2 * corner });
    const box = { x: x(index), y: top, w: bandwidth, h: ground - top, r: corner };
    return toRoundedRect({ ...box, tl: corner > 0, tr: corner > 0 });
  };
  const chart = {
    ...{ x, y, width, height, data, bandwidth, yRange },
    xRange: [0, data.length - 1] as const,
    ticks: toTicks(yRange, DEFAULT_NUMBER_OF_TICKS),
    line: '',
  };
  return (
    <View style={style} onLayout={onLayout}>
      {size ? (
        <>
          <Svg width={width} height={height} style={{ position: 'absolute' }}>
            {values.map((value, index) => {
              if (!Number.isFinite(value)) return null;
              const { svg: own, options } = (data[index] ?? {}) as OwnLook;
              const fill = options?.fill ?? own?.fill ?? svg?.fill;
              const look = { ...svg, ...own, fill };
              return <Path key={index} d={toBar(value as number, index)} {...look} />;
            })}
          </Svg>
          <ChartProvider value={chart}>{children}</ChartProvider>
        </>
      ) : null}
    </View>
  );
};
