import { ink, small, smallGlyph, smallShape, white } from './draw';
import { glyphs } from './glyphs';
import { outlines } from './outlines';

export const remoconIcons = {
  light: smallShape(40, 43, ink, outlines.pendantLit),
  lightOff: smallShape(40, 33, white, outlines.pendant),
  aircon: smallShape(50, 43, ink, outlines.airConditioner),
  tv: smallShape(50, 42, ink, outlines.screen),
  inputSwitch: small(
    28,
    32,
    '<path fill="none" stroke="#FFFFFF" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round" d="M3 16V11a4 4 0 0 1 4-4h17M19.5 2.5L24 7l-4.5 4.5M25 16v5a4 4 0 0 1-4 4H4M8.5 20.5L4 25l4.5 4.5"/>',
  ),
  powerSupply: smallGlyph(28, 30, white, glyphs.power),
  upArrow: smallGlyph(25, 14, white, glyphs.caretUp),
  downArrow: smallGlyph(25, 14, white, glyphs.caretDown),
  volume: smallShape(36, 29, ink, outlines.speakerTwoWaves),
  channel: smallShape(40, 22, ink, outlines.framedLetters),
  send: smallGlyph(32, 32, white, glyphs.export),
} as const;
