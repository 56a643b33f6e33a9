import { largeGlyph, largeShape, red, sky, slate, smallGlyph, smallShape } from './draw';
import { glyphs } from './glyphs';
import { outlines } from './outlines';

export const appBarIcons = {
  back: largeGlyph(sky, glyphs.arrowBent, 512),
  menu: smallShape(20, 16, sky, outlines.threeBars),
  add: smallGlyph(20, 20, sky, glyphs.plus),
  home: largeGlyph(sky, glyphs.houseOutline, 512),
  alert: smallGlyph(50, 50, red, glyphs.ringAlert),
  error: smallGlyph(50, 50, red, glyphs.ringCross),
  info: smallGlyph(50, 50, sky, glyphs.ringAlert),
  ok: smallGlyph(50, 50, '#2E9EFF', glyphs.ringCheck),
  signOut: largeGlyph(slate, glyphs.arrowTurned),
  door: largeShape(slate, outlines.closedDoor),
} as const;
