import { largeGlyph, red, sky, slate, smallGlyph } from './draw';
import { glyphs } from './glyphs';

export const appBarIcons = {
  back: largeGlyph(sky, glyphs.returnArrow, 512),
  menu: smallGlyph(20, 16, sky, glyphs.menu),
  add: smallGlyph(20, 20, sky, glyphs.plus),
  home: largeGlyph(sky, glyphs.houseOutline, 512),
  alert: smallGlyph(50, 50, red, glyphs.ringAlert),
  error: smallGlyph(50, 50, red, glyphs.ringCross),
  info: smallGlyph(50, 50, sky, glyphs.ringAlert),
  ok: smallGlyph(50, 50, '#2E9EFF', glyphs.ringCheck),
  signOut: largeGlyph(slate, glyphs.returnArrow),
  door: largeGlyph(slate, glyphs.door),
} as const;
