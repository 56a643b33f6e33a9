import { scaleBand, scaleLinear } from 'd3-scale';

export type Range = readonly [number, number];
export type Scale = (value: number) => number;

/** Reads a value from a record and its index in the list. */
export type Accessor<Item, Value = number | null | undefined> = (entry: {
  item: Item;
  index: number;
}) => Value;

export interface Inset {
  top?: number;
  bottom?: number;
  left?: number;
  right?: number;
}

export const toIndex: Accessor<unknown, number> = ({ index }) => index;
export const toItself: Accessor<unknown> = ({ item }) => item as number;

/** The smallest and the largest number, or [0, 1] for a list without numbers. */
export const toExtent = (values: readonly (number | null | undefined)[]): Range => {
  const numbers = values.filter((value): value is number => Number.isFinite(value));
  return numbers.length ? [Math.min(...numbers), Math.max(...numbers)] : [0, 1];
};

export const toScale = (from: Range, to: Range): Scale => scaleLinear(from, to);

/** The scale of everything in front of a day chart: the time axis takes the whole width. */
export const toTimeScale = (xAxisData: readonly number[], chartWidth: number) =>
  toScale(toExtent(xAxisData), [0, chartWidth]);

/** Larger values stand higher. */
export const toHeightScale = (range: Range, height: number, { top = 0, bottom = 0 }: Inset = {}) =>
  toScale(range, [height - bottom, top]);

/**
 * The values that have a label and a grid line: equal parts of the range, so that the labels of two
 * axes are on the same lines, or round values if the parts aren't round numbers.
 */
export const toTicks = ([min, max]: Range, count: number): number[] => {
  const step = (max - min) / count;
  const isRound = Number(step.toPrecision(2)) === step && Number.isInteger(min / step);
  if (!isRound) return scaleLinear([min, max], [0, 1]).ticks(count);
  return Array.from({ length: count + 1 }, (_, index) =>
    Number((min + index * step).toPrecision(12)),
  );
};

export const calcIndexes = (data: readonly unknown[]) => data.map((_, index) => index);

interface BandSettings {
  width: number;
  domain: readonly number[];
  contentInset?: Inset;
  spacingInner?: number;
  spacingOuter?: number;
}

/** Gives each entry a band of the same width. Bars and their tooltips use the same bands. */
export const calcXScale = ({
  width,
  domain,
  contentInset: { left = 0, right = 0 } = {},
  spacingInner = 0.05,
  spacingOuter = 0.05,
}: BandSettings) => {
  const scale = scaleBand(domain, [left, width - right])
    .paddingInner(spacingInner)
    .paddingOuter(spacingOuter);
  return Object.assign((index: number) => scale(index) ?? NaN, { bandwidth: scale.bandwidth });
};
