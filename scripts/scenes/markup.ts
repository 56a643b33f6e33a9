/** The few colours that all scenes share. */
export const colour = {
  brand: '#0B769C',
  accent: '#52BFE7',
  wall: '#E3F2F8',
  floor: '#C9E4EF',
  ink: '#24313A',
  grey: '#93A0A7',
  edge: '#C3D0D6',
  white: '#FFFFFF',
  skin: '#F7D3B5',
  sun: '#F5BD4F',
  orange: '#E8833A',
  red: '#D64545',
  green: '#6DB98A',
  wood: '#E5C59B',
  night: '#2C5876',
};

type Line = { line?: string; width?: number };

const outline = ({ line, width = 2 }: Line) =>
  line ? ` stroke="${line}" stroke-width="${width}" stroke-linejoin="round"` : '';

export const rect = (
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
  fill: string,
  edge: Line = {},
) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"${outline(edge)}/>`;

export const circle = (x: number, y: number, radius: number, fill: string, edge: Line = {}) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"${outline(edge)}/>`;

export const shape = (d: string, fill: string, edge: Line = {}) =>
  `<path d="${d}" fill="${fill}"${outline(edge)}/>`;

export const stroke = (d: string, line: string, width: number, dashes = '') =>
  `<path d="${d}" fill="none" stroke="${line}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"${dashes && ` stroke-dasharray="${dashes}"`}/>`;

/**
 * Places a part. The position of standing parts is that of their feet, others are centred on it.
 */
export const at = (x: number, y: number, body: string, scale = 1, turn = 0) =>
  `<g transform="translate(${x} ${y})${scale === 1 ? '' : ` scale(${scale})`}${turn ? ` rotate(${turn})` : ''}">${body}</g>`;

/** Mirrors a part horizontally. */
export const mirrored = (body: string) => `<g transform="scale(-1 1)">${body}</g>`;

export const file = (width: number, height: number, ...body: string[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">\n${body.join('\n')}\n</svg>\n`;

export const scene = (...body: string[]) => file(360, 200, ...body);
