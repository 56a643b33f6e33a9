import type { Glyph } from './glyphs';

/** The colours that pictures have by default. */
export const ink = '#444444';
export const slate = '#4B4B4B';
export const sky = '#52BFE7';
export const red = '#F33737';
export const white = '#FFFFFF';

const SVG = 'xmlns="http://www.w3.org/2000/svg"';

/** Creates a picture whose declared size is that of its coordinate system. */
export const sized = (width: number, height: number, body: string) =>
  `<svg ${SVG} width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`;

/** Creates a picture without a declared size. By default, it is as large as its `viewBox`. */
export const sizeless = (width: number, height: number, body: string) =>
  `<svg ${SVG} viewBox="0 0 ${width} ${height}">${body}</svg>`;

/** Creates a picture with 512 × 512 coordinates, which is shown at 256 pixels by default. */
export const large = (body: string, size = 256) =>
  `<svg ${SVG} viewBox="0 0 512 512" style="width:${size}px;height:${size}px">${body}</svg>`;

export const shape = (colour: string, d: string) =>
  `<path fill="${colour}" fill-rule="evenodd" d="${d}"/>`;

/** A generic pictogram, scaled uniformly into a box and centred there. */
export const fitted = (
  glyph: Glyph,
  colour: string,
  [x, y, w, h]: readonly [number, number, number, number],
) => {
  const [, , width, height] = glyph.box;
  return placed(glyph, colour, x + w / 2, y + h / 2, Math.min(w / width, h / height));
};

const placed = (
  { d, box: [left, top, width, height] }: Glyph,
  colour: string,
  x: number,
  y: number,
  scale: number,
) => {
  const dx = round(x - (left + width / 2) * scale);
  const dy = round(y - (top + height / 2) * scale);
  return `<path fill="${colour}" transform="translate(${dx} ${dy}) scale(${round(scale)})" d="${d}"/>`;
};

/** Creates a picture that is filled by one pictogram. */
export const sizedGlyph = (width: number, height: number, colour: string, glyph: Glyph) =>
  sized(width, height, fitted(glyph, colour, [0, 0, width, height]));

/** Creates a large picture of a pictogram. All have one scale, so that their strokes match. */
export const largeGlyph = (colour: string, glyph: Glyph, size?: number) =>
  large(placed(glyph, colour, 256, 256, LARGE_SCALE), size);

const LARGE_SCALE = 2.13;

export const sizedShape = (width: number, height: number, colour: string, d: string) =>
  sized(width, height, shape(colour, d));

export const largeShape = (colour: string, d: string, size?: number) =>
  large(shape(colour, d), size);

const round = (value: number) => Math.round(value * 1000) / 1000;
