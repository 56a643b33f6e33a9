import { shape, sizeless, slate, smallGlyph, smallShape } from './draw';
import { glyphs } from './glyphs';
import { outlines } from './outlines';

export const energyArrowIcons = {
  energyArrow2: smallGlyph(24, 24, '#000000', glyphs.caretRight),
  lightbulb: sizeless(51, 42, shape('#000000', outlines.yenBulb)),
} as const;

export const energyIcons = {
  energy: smallShape(31, 46, slate, outlines.bulbOutline),
  ...energyArrowIcons,
} as const;
