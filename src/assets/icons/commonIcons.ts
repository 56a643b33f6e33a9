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
  sized,
  sizedGlyph,
  sizedShape,
  white,
} from './draw';
import { glyphs } from './glyphs';
import { ownShapes } from './ownShapes';

export const commonIcons = {
  alarm: largeGlyph(ink, glyphs.bell),
  camera: largeGlyph(sky, glyphs.camera),
  face: large(shape(white, ownShapes.faceBrackets) + shape(white, ownShapes.headAndShoulders)),
  faq: largeGlyph(ink, glyphs.questionDisc),
  logout: largeShape(ink, ownShapes.powerDisc),
  notice: largeGlyph(ink, glyphs.megaphone),
  pulldown: largeGlyph(sky, glyphs.caretDown),
  question: largeGlyph(sky, glyphs.questionRing),
  share: largeGlyph(ink, glyphs.share),
  term: largeGlyph(ink, glyphs.document),
  write: largeGlyph(sky, glyphs.pencil),
  logo: sizedShape(243, 37, '#000000', ownShapes.wordmark),
  link: largeGlyph(sky, glyphs.link),
  set: largeGlyph(sky, glyphs.sliders),
  point: sizedShape(32, 39, red, ownShapes.pin),
  stand: sized(
    32,
    52,
    `<circle cx="16" cy="16" r="16" fill="${red}"/><rect x="14.5" y="30" width="3" height="22" fill="${red}"/>`,
  ),
  calendar: largeShape(sky, ownShapes.calendarDays),
  temperature: sizedShape(6, 16, white, ownShapes.smallThermometer),
  humidity: sizedGlyph(11, 16, white, glyphs.drop),
  magnetic: sized(
    14,
    14,
    '<circle cx="7" cy="7" r="6" fill="#ED881B" stroke="#FFFFFF" stroke-width="1"/>',
  ),
  pm25: largeShape(white, ownShapes.dustCloud, 512),
  acceleration: sized(
    12,
    12,
    '<rect x="0.5" y="0.5" width="11" height="11" fill="#CAAB06" stroke="#FFFFFF" stroke-width="1"/>',
  ),
  reload: largeGlyph(slate, glyphs.reload),
  arrow: sizeless(16, 16, fitted(glyphs.caretLeftThin, '#4D4D4D', [2, 2, 12, 12])),
  id: largeGlyph(ink, glyphs.identityCard, 512),
  alert: largeGlyph(red, glyphs.triangleAlert, 512),
  arrow2: largeShape(slate, ownShapes.thickArrow),
  line: sized(16, 5, '<rect y="1.25" width="16" height="2" fill="#FFFFFF"/>'),
  arrowLeft: sizedGlyph(7, 12, '#000000', glyphs.caretLeft),
  arrowRight: sizedGlyph(7, 12, '#000000', glyphs.caretRight),
  addLink: largeShape(slate, ownShapes.linkPlus),
  timer: largeGlyph(slate, glyphs.stopwatch),
  eco: sizedShape(20, 30, ink, ownShapes.bulb),
  stopButton: sized(
    23,
    23,
    `<path fill="${sky}" fill-rule="evenodd" d="M11.5 0a11.5 11.5 0 1 1 0 23a11.5 11.5 0 0 1 0-23zm0 2.4a9.1 9.1 0 1 0 0 18.2a9.1 9.1 0 0 0 0-18.2z"/><rect x="7.5" y="7.5" width="8" height="8" rx="1.2" fill="${sky}"/>`,
  ),
  download: sizedGlyph(20, 18, sky, glyphs.download),
} as const;

/** Stars for ratings. */
export const starIcons = {
  full: sizedGlyph(28, 28, sky, glyphs.star),
  empty: sizedGlyph(28, 28, sky, glyphs.starOutline),
};
