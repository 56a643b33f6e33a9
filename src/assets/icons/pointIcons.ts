import { fitted, ink, shape, sky, small, smallShape, white } from './draw';
import { glyphs } from './glyphs';
import { outlines } from './outlines';

export const pointIcons = {
  // The letter is a stroke, which a fill leaves white.
  paypay: small(
    32,
    32,
    '<rect width="32" height="32" rx="7" fill="#FF0033"/>' +
      '<path fill="none" stroke="#FFFFFF" stroke-width="4.2" stroke-linecap="round" stroke-linejoin="round" d="M9.500 25.500L13.500 7.500h5.500a5.300 5.300 0 0 1 0 10.600h-7"/>',
  ),
  coinYellow:
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 61 61">' +
    '<circle cx="30.5" cy="30.5" r="28.5" fill="#FFF4B3" stroke="#333333" stroke-width="4"/>' +
    '<circle cx="30.5" cy="30.5" r="22.500" fill="none" stroke="#333333" stroke-opacity="0.5" stroke-width="1.760"/>' +
    '<path fill="none" stroke="#333333" stroke-opacity="0.9" stroke-width="4" stroke-linecap="round" stroke-linejoin="round" d="M21.500 16.500l9 13 9-13M30.500 29.500v16M22 31h17M22 38h17"/>' +
    '</svg>',
  coinPoint: smallShape(60, 52, ink, outlines.bagAndCoins),
  deeplink: small(
    12,
    12,
    shape(sky, 'M0 0h12v12H0z') + fitted(glyphs.externalLink, white, [2, 2, 8, 8]),
  ),
} as const;
