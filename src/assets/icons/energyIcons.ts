import { slate, smallGlyph } from './draw';
import { glyphs } from './glyphs';

export const energyArrowIcons = {
  energyArrow2: smallGlyph(24, 24, '#000000', glyphs.chevronRight),
  lightbulb: smallGlyph(51, 42, '#000000', glyphs.bulb),
} as const;

export const energyIcons = {
  energy: smallGlyph(31, 46, slate, glyphs.bulbOutline),
  ...energyArrowIcons,
} as const;
