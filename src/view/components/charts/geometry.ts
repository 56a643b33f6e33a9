import type { Scale } from './scales';

interface RoundedRect {
  x?: number;
  y?: number;
  w?: number;
  h?: number;
  r: number;
  tl?: boolean;
  tr?: boolean;
  bl?: boolean;
  br?: boolean;
}

/** The path of a rectangle whose named corners (top-left, top-right …) are round. */
export const toRoundedRect = ({ x = 0, y = 0, w = 0, h = 0, r, tl, tr, bl, br }: RoundedRect) =>
  [
    `M${x + r},${y}h${w - 2 * r}`,
    tr ? `a${r},${r} 0 0 1 ${r},${r}` : `h${r}v${r}`,
    `v${h - 2 * r}`,
    br ? `a${r},${r} 0 0 1 ${-r},${r}` : `v${r}h${-r}`,
    `h${2 * r - w}`,
    bl ? `a${r},${r} 0 0 1 ${-r},${-r}` : `h${-r}v${-r}`,
    `v${2 * r - h}`,
    tl ? `a${r},${r} 0 0 1 ${r},${-r}` : `v${-r}h${r}`,
    'z',
  ].join('');

interface ValuePosition {
  scale: Scale;
  value: number;
  height: number;
  borderRadius: number;
}

/** The top of a bar: even the smallest one is as high as its corners. */
export const toValuePosition = ({ scale, value, height, borderRadius }: ValuePosition) =>
  Math.min(scale(value), height - borderRadius);
