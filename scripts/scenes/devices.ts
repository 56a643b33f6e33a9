import { circle, colour, rect, shape, stroke } from './markup';

const { accent, brand, edge, grey, ink, white } = colour;
const drawn = { line: ink, width: 2 };

/** The sensor, 24 square, with its lamp. */
export const sensor =
  rect(-12, -12, 24, 24, 6, white, { line: brand, width: 2.5 }) + circle(6, 6, 2, accent);

/** Its magnet, 9 wide. */
export const magnet = rect(-4.5, -12, 9, 24, 3, brand);

/** Radio waves that open to the right. */
export const waves = stroke(
  'M0-6a9 9 0 0 1 0 12M7-12a17 17 0 0 1 0 24M14-18a25 25 0 0 1 0 36',
  accent,
  3.5,
);

/** The Wi-Fi hub in its wall outlet. */
export const hub = [
  rect(-21, -31, 42, 66, 5, white, { line: edge, width: 2 }),
  stroke('M-4 17v8M4 18v6', ink, 2.5),
  rect(-15, -25, 30, 36, 6, white, drawn),
  stroke('M-5-17H5', accent, 3.5),
].join('');

/** The cellular hub: button and three lamps. */
export const cellularHub = [
  rect(-19, -33, 38, 66, 8, white, drawn),
  stroke('M-8-21H8', ink, 3),
  circle(0, 5, 7, white, { line: grey, width: 2 }),
  circle(-8, 22, 2.2, accent),
  circle(0, 22, 2.2, accent),
  circle(8, 22, 2.2, accent),
].join('');

/** The gas alarm: grille, band with lamp, button. */
export const gasAlarm = [
  rect(-21, -31, 42, 62, 7, white, drawn),
  stroke('M-12-22H12M-12-15H12M-12-8H12', grey, 2.5),
  shape('M-20-1h40v14h-40z', colour.wall),
  circle(-11, 6, 2.5, colour.green),
  rect(-9, 18, 18, 6, 3, white, { line: ink, width: 1.8 }),
].join('');

/** The CO2 sensor on its foot. */
export const co2Sensor = [
  shape('M-9 24H9l2 7h-22z', white, drawn),
  rect(-14, -31, 28, 56, 4, white, drawn),
  circle(0, -24, 2, accent),
  // The letters as strokes: a text would need a font on every phone.
  stroke(
    'M-4.6-13.200a3 3.6 0 1 0 0 5.6M1-14.400a2.6 4 0 0 1 0 8 2.6 4 0 0 1 0-8M6-7.600a1.7 1.7 0 1 1 2.7 1.400l-2.7 2.800h3.2',
    grey,
    1.6,
  ),
].join('');

/** A phone that has just received something. */
export const phone = [
  rect(-17, -31, 34, 62, 6, white, { line: ink, width: 2.5 }),
  rect(-11, -20, 22, 13, 3, brand),
  stroke('M-10 1H10M-10 8H4', edge, 3),
  circle(16, -29, 7, colour.red),
].join('');
