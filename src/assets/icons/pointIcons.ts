import { fitted, ink, shape, sizeless, sky, sized, sizedShape, white } from './draw';
import { glyphs } from './glyphs';
import { ownShapes } from './ownShapes';

export const pointIcons = {
  // The letter is a stroke, so that it stays white if a caller sets a fill.
  paypay: sized(
    32,
    32,
    '<rect width="32" height="32" rx="7" fill="#FF0033"/>' +
      '<path fill="none" stroke="#FFFFFF" stroke-width="4.2" stroke-linecap="round" stroke-linejoin="round" d="M9.5 25.5L13.5 7.5h5.5a5.3 5.3 0 0 1 0 10.6h-7"/>',
  ),
  coinYellow: sizeless(
    61,
    61,
    '<circle cx="30.5" cy="30.5" r="28.5" fill="#FFF4B3" stroke="#333333" stroke-width="4"/>' +
      '<circle cx="30.5" cy="30.5" r="22.5" fill="none" stroke="#333333" stroke-opacity="0.5" stroke-width="1.76"/>' +
      '<path fill="none" stroke="#333333" stroke-opacity="0.9" stroke-width="4" stroke-linecap="round" stroke-linejoin="round" d="M21.5 16.5l9 13 9-13M30.5 29.5v16M22 31h17M22 38h17"/>',
  ),
  coinPoint: sizedShape(60, 52, ink, ownShapes.bagAndCoins),
  deeplink: sized(
    12,
    12,
    shape(sky, 'M0 0h12v12H0z') + fitted(glyphs.externalLink, white, [2, 2, 8, 8]),
  ),
} as const;
