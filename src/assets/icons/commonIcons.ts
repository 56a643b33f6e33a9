import {
  fitted,
  ink,
  large,
  largeGlyph,
  largeShape,
  red,
  shape,
  sky,
  sizeless,
  slate,
  small,
  smallGlyph,
  smallShape,
  white,
} from './draw';
import { glyphs } from './glyphs';
import { outlines } from './outlines';

export const commonIcons = {
  alarm: largeGlyph(ink, glyphs.bell),
  camera: largeGlyph(sky, glyphs.camera),
  face: large(shape(white, outlines.faceBrackets) + shape(white, outlines.headAndShoulders)),
  faq: largeGlyph(ink, glyphs.questionDisc),
  logout: largeShape(ink, outlines.powerDisc),
  notice: largeGlyph(ink, glyphs.megaphone),
  pulldown: largeGlyph(sky, glyphs.caretDown),
  question: largeGlyph(sky, glyphs.questionRing),
  share: largeGlyph(ink, glyphs.share),
  term: largeGlyph(ink, glyphs.document),
  write: largeGlyph(sky, glyphs.pencil),
  logo: smallShape(243, 37, '#000000', outlines.wordmark),
  link: largeGlyph(sky, glyphs.link),
  set: largeGlyph(sky, glyphs.sliders),
  point: smallShape(32, 39, red, outlines.pin),
  stand: small(
    32,
    52,
    `<circle cx="16" cy="16" r="16" fill="${red}"/><rect x="14.5" y="30" width="3" height="22" fill="${red}"/>`,
  ),
  calendar: largeShape(sky, outlines.calendarDays),
  temperature: smallShape(6, 16, white, outlines.smallThermometer),
  humidity: smallGlyph(11, 16, white, glyphs.drop),
  magnetic: small(
    14,
    14,
    '<circle cx="7" cy="7" r="6" fill="#ED881B" stroke="#FFFFFF" stroke-width="1"/>',
  ),
  pm25: largeShape(white, outlines.dustCloud, 512),
  acceleration: small(
    12,
    12,
    '<rect x="0.5" y="0.5" width="11" height="11" fill="#CAAB06" stroke="#FFFFFF" stroke-width="1"/>',
  ),
  reload: largeGlyph(slate, glyphs.reload),
  arrow: sizeless(16, 16, fitted(glyphs.caretLeftThin, '#4D4D4D', [2, 2, 12, 12])),
  id: largeGlyph(ink, glyphs.identityCard, 512),
  alert: largeGlyph(red, glyphs.triangleAlert, 512),
  arrow2: largeShape(slate, outlines.thickArrow),
  line: small(16, 5, '<rect y="1.25" width="16" height="2" fill="#FFFFFF"/>'),
  arrowLeft: smallGlyph(7, 12, '#000000', glyphs.caretLeft),
  arrowRight: smallGlyph(7, 12, '#000000', glyphs.caretRight),
  addLink: largeShape(slate, outlines.linkPlus),
  timer: largeGlyph(slate, glyphs.stopwatch),
  eco: smallShape(20, 30, ink, outlines.bulb),
  stopButton: small(
    23,
    23,
    `<path fill="${sky}" fill-rule="evenodd" d="M11.5 0a11.5 11.5 0 1 1 0 23a11.5 11.5 0 0 1 0-23zm0 2.4a9.1 9.1 0 1 0 0 18.2a9.1 9.1 0 0 0 0-18.2z"/><rect x="7.5" y="7.5" width="8" height="8" rx="1.2" fill="${sky}"/>`,
  ),
  download: smallGlyph(20, 18, sky, glyphs.download),
} as const;

/** How much somebody likes something. */
export const starIcons = {
  full: smallGlyph(28, 28, sky, glyphs.star),
  empty: smallGlyph(28, 28, sky, glyphs.starOutline),
};
