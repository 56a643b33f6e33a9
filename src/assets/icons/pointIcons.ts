import { fitted, ink, shape, sky, small, smallGlyph, white } from './draw';
import { glyphs } from './glyphs';

export const pointIcons = {
  paypay: small(
    32,
    32,
    shape('#FF0033', 'M7 0h18a7 7 0 0 1 7 7v18a7 7 0 0 1-7 7H7a7 7 0 0 1-7-7V7a7 7 0 0 1 7-7z') +
      '<path fill="none" stroke="#FFFFFF" stroke-width="4" stroke-linecap="round" stroke-linejoin="round" d="M10 26l4-18h5.500a5 5 0 0 1 0 10H12"/>',
  ),
  coinYellow: small(
    61,
    61,
    '<circle cx="30.500" cy="30.500" r="28.500" fill="#FFF4B3" stroke="#333333" stroke-width="4"/>' +
      '<circle cx="30.500" cy="30.500" r="22.500" fill="none" stroke="#333333" stroke-opacity="0.500" stroke-width="1.760"/>' +
      '<path fill="none" stroke="#333333" stroke-opacity="0.900" stroke-width="4" stroke-linecap="round" stroke-linejoin="round" d="M22 17l8.500 12L39 17M30.500 29v16M22 31h17M22 38h17"/>',
  ),
  coinPoint: smallGlyph(60, 52, ink, glyphs.yenSack),
  deeplink: small(
    12,
    12,
    shape(sky, 'M0 0h12v12H0z') + fitted(glyphs.externalLink, white, [2, 2, 8, 8]),
  ),
} as const;
