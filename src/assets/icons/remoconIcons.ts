import { ink, sized, sizedGlyph, sizedShape, white } from './draw';
import { glyphs } from './glyphs';
import { ownShapes } from './ownShapes';

export const remoconIcons = {
  light: sizedShape(40, 43, ink, ownShapes.pendantLit),
  lightOff: sizedShape(40, 33, white, ownShapes.pendant),
  aircon: sizedShape(50, 43, ink, ownShapes.airConditioner),
  tv: sizedShape(50, 42, ink, ownShapes.screen),
  inputSwitch: sized(
    28,
    32,
    '<path fill="none" stroke="#FFFFFF" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round" d="M3 16V11a4 4 0 0 1 4-4h17M19.5 2.5L24 7l-4.5 4.5M25 16v5a4 4 0 0 1-4 4H4M8.5 20.5L4 25l4.5 4.5"/>',
  ),
  powerSupply: sizedGlyph(28, 30, white, glyphs.power),
  upArrow: sizedGlyph(25, 14, white, glyphs.caretUp),
  downArrow: sizedGlyph(25, 14, white, glyphs.caretDown),
  volume: sizedShape(36, 29, ink, ownShapes.speakerTwoWaves),
  channel: sizedShape(40, 22, ink, ownShapes.framedLetters),
  send: sizedGlyph(32, 32, white, glyphs.export),
} as const;
