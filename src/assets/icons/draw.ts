import type { Glyph } from './glyphs';

/** The colours that pictures carry of their own. */
export const ink = '#444444';
export const slate = '#4B4B4B';
export const sky = '#52BFE7';
export const red = '#F33737';
export const white = '#FFFFFF';

const SVG = 'xmlns="http://www.w3.org/2000/svg"';

/** A picture on its own small grid, declared at that size. */
export const small = (width: number, height: number, body: string) =>
  `<svg ${SVG} width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`;

/** A picture on the large square grid, shown at half its size when nobody asks for another. */
export const large = (body: string, size = 256) =>
  `<svg ${SVG} viewBox="0 0 512 512" style="width:${size}px;height:${size}px">${body}</svg>`;

export const shape = (colour: string, d: string) =>
  `<path fill="${colour}" fill-rule="evenodd" d="${d}"/>`;

/** A generic pictogram, scaled uniformly into a box and centred there. */
export const fitted = (
  { d, box: [left, top, width, height] }: Glyph,
  colour: string,
  [x, y, w, h]: readonly [number, number, number, number],
) => {
  const scale = Math.min(w / width, h / height);
  const dx = x + (w - width * scale) / 2 - left * scale;
  const dy = y + (h - height * scale) / 2 - top * scale;
  const place = `translate(${round(dx)} ${round(dy)}) scale(${round(scale)})`;
  return `<path fill="${colour}" transform="${place}" d="${d}"/>`;
};

/** The pictogram alone, as large as its picture allows. */
export const smallGlyph = (width: number, height: number, colour: string, glyph: Glyph) =>
  small(width, height, fitted(glyph, colour, [0, 0, width, height]));

/** The pictogram on the large grid, with the margins it was drawn with, so that all look equal. */
export const largeGlyph = (colour: string, { d }: Glyph, size?: number) =>
  large(`<path fill="${colour}" transform="translate(-26 -26) scale(2.203)" d="${d}"/>`, size);

/** One of our own shapes alone in its picture. */
export const smallShape = (width: number, height: number, colour: string, d: string) =>
  small(width, height, shape(colour, d));

export const largeShape = (colour: string, d: string, size?: number) =>
  large(shape(colour, d), size);

const round = (value: number) => Math.round(value * 1000) / 1000;
