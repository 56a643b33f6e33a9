import { area, curveMonotoneX, line, type CurveFactory } from 'd3-shape';

import { toExtent, toHeightScale, toIndex, toItself, toScale } from './scales';
import type { Accessor, Inset, Range } from './scales';

export interface LineSettings<Item> {
  data: readonly Item[];
  xAccessor?: Accessor<Item, number>;
  yAccessor?: Accessor<Item>;
  /** The values of the left and the right edge. Without them the line fills the width. */
  xRange?: Range;
  yMin?: number;
  yMax?: number;
  contentInset?: Inset;
  /** How the line connects its points. By default it passes through all of them. */
  curve?: CurveFactory;
}

/** The scales that place a line's values in a chart of this size. */
export const toLineScales = <Item>(
  { data, xAccessor = toIndex, yAccessor = toItself, ...settings }: LineSettings<Item>,
  { width, height }: { width: number; height: number },
) => {
  const { left = 0, right = 0 } = settings.contentInset ?? {};
  const values = data.map((item, index) => yAccessor({ item, index }));
  const [least, largest] = toExtent(values);
  const xRange = settings.xRange ?? toExtent(data.map((item, index) => xAccessor({ item, index })));
  const yRange: Range = [settings.yMin ?? least, settings.yMax ?? largest];
  return {
    x: toScale(xRange, [left, width - right]),
    y: toHeightScale(yRange, height, settings.contentInset),
    xRange,
    yRange,
  };
};

export interface Place {
  x: number;
  y: number;
}

/** The line's points in chart coordinates, split wherever a value is missing. */
export const toPieces = <Item>(
  settings: LineSettings<Item>,
  size: { width: number; height: number },
) => {
  const { data, xAccessor = toIndex, yAccessor = toItself } = settings;
  const { x, y } = toLineScales(settings, size);
  const pieces: Place[][] = [];
  let isApart = true;
  data.forEach((item, index) => {
    const value = yAccessor({ item, index });
    const place = { x: x(xAccessor({ item, index })), y: y(value as number) };
    const isKnown = Number.isFinite(value) && Number.isFinite(place.x);
    if (isKnown && isApart) pieces.push([]);
    if (isKnown) pieces.at(-1)?.push(place);
    isApart = !isKnown;
  });
  return pieces;
};

export const toLinePath = (pieces: readonly Place[][], curve: CurveFactory = curveMonotoneX) => {
  const toPath = line<Place>(
    ({ x }) => x,
    ({ y }) => y,
  ).curve(curve);
  return pieces.map((piece) => toPath(piece)).join('');
};

/** The path of the area between a line and `ground`. */
export const toAreaPath = (
  places: readonly Place[],
  ground: number,
  curve: CurveFactory = curveMonotoneX,
) => {
  const toPath = area<Place>(
    ({ x }) => x,
    ground,
    ({ y }) => y,
  ).curve(curve);
  return toPath(places) ?? '';
};
