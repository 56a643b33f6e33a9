import { width as widths } from '@/view/sizes';

import { toRoundedRect, toValuePosition } from './geometry';
import { toLinePath, toPieces } from './linePath';
import { keepInside, toMarker } from './markerGeometry';
import { calcXScale, toScale, toTicks, toTimeScale } from './scales';
import { getLeftPadding, getTextBoxWidth } from './Tooltip';

test('bands share the width and leave the paddings between them', () => {
  const x = calcXScale({ width: 100, domain: [0, 1, 2, 3] });
  const step = 100 / 4.05;
  expect(x.bandwidth()).toBeCloseTo(0.95 * step);
  expect(x(0)).toBeCloseTo((100 - step * 3.95) / 2);
  expect(x(3) - x(2)).toBeCloseTo(step);

  const inset = calcXScale({ width: 100, domain: [0], contentInset: { left: 20, right: 10 } });
  expect(inset(0) + inset.bandwidth() / 2).toBeCloseTo(55);
});

test.each([
  [[0, 40], 4, [0, 10, 20, 30, 40]],
  [[0, 100], 4, [0, 25, 50, 75, 100]],
  [[0, 2500], 4, [0, 500, 1000, 1500, 2000, 2500]],
  [[0, 1], 4, [0, 0.25, 0.5, 0.75, 1]],
  [[3, 21], 4, [5, 10, 15, 20]],
] as const)('%j has round values on its axis', (range, count, expected) => {
  expect(toTicks(range, count)).toEqual(expected);
});

test('a time axis with one time or none returns valid positions', () => {
  expect(toTimeScale([], 300)(0)).toBe(0);
  expect(toTimeScale([600], 300)(600)).toBe(150);
});

test('a rectangle has round corners only where they are asked for', () => {
  expect(toRoundedRect({ w: 10, h: 20, r: 4, tl: true, tr: true })).toBe(
    'M4,0h2a4,4 0 0 1 4,4v12v4h-4h-2h-4v-4v-12a4,4 0 0 1 4,-4z',
  );
  expect(toRoundedRect({ w: 10, h: 20, r: 4 })).not.toContain('a');
});

test('the smallest bar is as high as its corners', () => {
  const scale = toScale([0, 100], [200, 0]);
  expect(toValuePosition({ scale, value: 1, height: 200, borderRadius: 4 })).toBe(196);
  expect(toValuePosition({ scale, value: 50, height: 200, borderRadius: 4 })).toBe(100);
});

describe('lines', () => {
  const size = { width: 240, height: 100 };
  const range = { yMin: 0, yMax: 10 };

  test('a missing value is a gap, and a value between two gaps stands alone', () => {
    const pieces = toPieces({ data: [5, null, 0, undefined, NaN, 10, 10], ...range }, size);
    expect(pieces).toEqual([
      [{ x: 0, y: 50 }],
      [{ x: 80, y: 100 }],
      [
        { x: 200, y: 0 },
        { x: 240, y: 0 },
      ],
    ]);
    expect(toLinePath(pieces).match(/M/g)).toHaveLength(3);
  });

  test('an incomplete day takes only its share of the width if `xRange` is set', () => {
    const morning = { data: [1, 2, 3], ...range };
    expect(toPieces({ ...morning, xRange: [0, 48] }, size)[0]?.at(-1)?.x).toBe(10);
    expect(toPieces(morning, size)[0]?.at(-1)?.x).toBe(240);
  });

  test('a line without any value draws nothing', () => {
    expect(toLinePath(toPieces({ data: [null, null], ...range }, size))).toBe('');
    expect(toLinePath(toPieces({ data: [], ...range }, size))).toBe('');
  });
});

describe('the label of a marked value', () => {
  const mark = (value: number) =>
    toMarker({ value, range: [0, 40], plotHeight: 160, reach: 30, labelHeight: 40 });

  test('floats above a low value, also one below the range', () => {
    expect(mark(10)).toMatchObject({ label: 70, stem: { bottom: 40 } });
    expect(mark(-5)).toEqual(mark(0));
  });

  test('comes closer near the top and never hides the value', () => {
    const near = mark(30);
    expect(near.label).toBeGreaterThanOrEqual(120);
    expect(near.label).toBeLessThan(120 + 30);
    expect(mark(40).label + 40).toBe(160 - 30);
    expect(mark(50)).toEqual(mark(40));
  });

  test.each([
    [125, 125],
    [-25, 0],
    [275, 250],
  ])('with the wanted position %d is at %d, inside the chart', (wanted, left) => {
    expect(keepInside(wanted, 50, 300)).toBe(left);
  });
});

test.each([
  ['123', 0],
  ['1,234', 1],
  ['12.3,4', 2],
])('the box of %s is %d characters wider than the smallest', (text, more) => {
  const { box, widthPerChar } = widths.chartTooltip;
  expect(getTextBoxWidth(text)).toBeCloseTo(box + more * widthPerChar);
  expect(getLeftPadding(60, 20)).toBe(20);
});
