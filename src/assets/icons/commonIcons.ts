import {
  fitted,
  ink,
  large,
  largeGlyph,
  red,
  shape,
  sky,
  slate,
  small,
  smallGlyph,
  white,
} from './draw';
import { glyphs } from './glyphs';

const corners =
  'M40 152V88a48 48 0 0 1 48-48h64v40H88a8 8 0 0 0-8 8v64zM360 40h64a48 48 0 0 1 48 48v64h-40V88a8 8 0 0 0-8-8h-64zM472 360v64a48 48 0 0 1-48 48h-64v-40h64a8 8 0 0 0 8-8v-64zM152 472H88a48 48 0 0 1-48-48v-64h40v64a8 8 0 0 0 8 8h64z';

export const commonIcons = {
  alarm: largeGlyph(ink, glyphs.bell),
  camera: largeGlyph(sky, glyphs.camera),
  face: large(
    shape(white, corners) +
      shape(
        white,
        'M256 120a68 68 0 1 1 0 136 68 68 0 0 1 0-136zM128 392c0-64 56-104 128-104s128 40 128 104z',
      ),
  ),
  faq: largeGlyph(ink, glyphs.questionDisc),
  logout: large(
    shape(ink, 'M256 24a232 232 0 1 1 0 464 232 232 0 0 1 0-464z') +
      fitted(glyphs.power, white, [126, 126, 260, 260]),
  ),
  notice: largeGlyph(ink, glyphs.megaphone),
  pulldown: largeGlyph(sky, glyphs.chevronDown),
  question: largeGlyph(sky, glyphs.questionRing),
  share: largeGlyph(ink, glyphs.share),
  term: largeGlyph(ink, glyphs.document),
  write: largeGlyph(sky, glyphs.pencil),
  logo: small(243, 37, shape('#000000', 'M0 0h40v37h-40z')),
  link: largeGlyph(sky, glyphs.link),
  set: largeGlyph(sky, glyphs.sliders),
  point: small(
    32,
    39,
    shape(red, 'M16 0a16 16 0 0 1 6.5 30.6L16 39l-6.500-8.400A16 16 0 0 1 16 0z'),
  ),
  stand: small(32, 52, shape(red, 'M16 0a16 16 0 0 1 1.500 31.930V52h-3V31.930A16 16 0 0 1 16 0z')),
  calendar: largeGlyph(sky, glyphs.calendar),
  temperature: smallGlyph(6, 16, white, glyphs.thermometer),
  humidity: smallGlyph(11, 16, white, glyphs.drop),
  magnetic: small(
    14,
    14,
    '<circle cx="7" cy="7" r="6" fill="#ED881B" stroke="#FFFFFF" stroke-width="1"/>',
  ),
  pm25: largeGlyph(white, glyphs.dust, 512),
  acceleration: small(
    12,
    12,
    '<rect x="0.5" y="0.5" width="11" height="11" fill="#CAAB06" stroke="#FFFFFF" stroke-width="1"/>',
  ),
  reload: largeGlyph(slate, glyphs.reload),
  arrow: small(
    16,
    16,
    shape(
      '#4D4D4D',
      'M10.600 2.300a.75.750 0 0 1 1.060 1.060L7 8l4.660 4.640a.75.750 0 0 1-1.060 1.060L4.900 8z',
    ),
  ),
  id: largeGlyph(ink, glyphs.identityCard, 512),
  alert: largeGlyph(red, glyphs.alertTriangle, 512),
  arrow2: largeGlyph(slate, glyphs.arrowRight),
  line: small(16, 5, '<rect y="1.25" width="16" height="2" fill="#FFFFFF"/>'),
  arrowLeft: smallGlyph(7, 12, '#000000', glyphs.chevronLeft),
  arrowRight: smallGlyph(7, 12, '#000000', glyphs.chevronRight),
  addLink: largeGlyph(slate, glyphs.linkPlus),
  timer: largeGlyph(slate, glyphs.stopwatch),
  eco: smallGlyph(20, 30, ink, glyphs.bulb),
  stopButton: smallGlyph(23, 23, sky, glyphs.ringStop),
  download: smallGlyph(20, 18, sky, glyphs.download),
} as const;
