import { shape, sizeless, slate, sizedGlyph, sizedShape } from './draw';
import { glyphs } from './glyphs';
import { ownShapes } from './ownShapes';

export const energyArrowIcons = {
  energyArrow2: sizedGlyph(24, 24, '#000000', glyphs.caretRight),
  lightbulb: sizeless(51, 42, shape('#000000', ownShapes.yenBulb)),
} as const;

export const energyIcons = {
  energy: sizedShape(31, 46, slate, ownShapes.bulbOutline),
  ...energyArrowIcons,
} as const;
