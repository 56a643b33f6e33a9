import { colour, file, rect, shape } from './markup';

/** The cells of a picture that looks like a two-dimensional code, but contains no data. */
const CELLS = [
  '11111110100101111111',
  '10000010110101000001',
  '10111010010101011101',
  '10111010101101011101',
  '10111010011001011101',
  '10000010110101000001',
  '11111110101011111111',
  '00000000110100000000',
  '11010110011010110101',
  '01101001101101001110',
  '10101111010011010011',
  '01110100110110101101',
  '10011011011101100110',
  '00000000101101011011',
  '11111110010110101100',
  '10000010111001101011',
  '10111010100110110101',
  '10111010011011001110',
  '10000010110101110011',
  '11111110101100101101',
];

/** The widths of a barcode's bars and spaces, in turn. */
const BARS = [
  2, 1, 1, 2, 3, 1, 1, 1, 2, 2, 1, 3, 1, 1, 3, 1, 2, 1, 1, 2, 1, 1, 3, 2, 1, 1, 2, 1, 2,
];

const cells = CELLS.flatMap((row, y) =>
  [...row].map((cell, x) => (cell === '1' ? `M${10 + x * 3} ${10 + y * 3}h3v3h-3z` : '')),
).join('');

const bars = BARS.map((wide, index) => {
  const x = 12 + 2 * BARS.slice(0, index).reduce((sum, width) => sum + width, 0);
  return index % 2 ? '' : `M${x} 12h${wide * 2}v56h-${wide * 2}z`;
}).join('');

export const codePictures = {
  example_qr: file(80, 80, rect(0, 0, 80, 80, 4, colour.white), shape(cells, colour.ink)),
  example_barcode: file(114, 80, rect(0, 0, 114, 80, 4, colour.white), shape(bars, colour.ink)),
};
