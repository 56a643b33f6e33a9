import { largeGlyph, largeShape, red, sky, slate, sizedGlyph, sizedShape } from './draw';
import { glyphs } from './glyphs';
import { ownShapes } from './ownShapes';

export const appBarIcons = {
  back: largeGlyph(sky, glyphs.arrowBent, 512),
  menu: sizedShape(20, 16, sky, ownShapes.threeBars),
  add: sizedGlyph(20, 20, sky, glyphs.plus),
  home: largeGlyph(sky, glyphs.houseOutline, 512),
  alert: sizedGlyph(50, 50, red, glyphs.ringAlert),
  error: sizedGlyph(50, 50, red, glyphs.ringCross),
  info: sizedGlyph(50, 50, sky, glyphs.ringAlert),
  ok: sizedGlyph(50, 50, '#2E9EFF', glyphs.ringCheck),
  signOut: largeGlyph(slate, glyphs.arrowTurned),
  door: largeShape(slate, ownShapes.closedDoor),
} as const;
