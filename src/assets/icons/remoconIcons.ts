import { ink, shape, small, smallGlyph, smallShape, white } from './draw';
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
    '<path fill="none" stroke="#FFFFFF" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round" d="M3 16V11a4 4 0 0 1 4-4h17M19.500 2.500L24 7l-4.500 4.500M25 16v5a4 4 0 0 1-4 4H4M8.500 20.500L4 25l4.500 4.500"/>',
  ),
  powerSupply: smallGlyph(28, 30, white, glyphs.power),
  upArrow: smallGlyph(25, 14, white, glyphs.caretUp),
  downArrow: smallGlyph(25, 14, white, glyphs.caretDown),
  volume: small(
    36,
    29,
    [outlines.speakerOne, outlines.speakerWave1, outlines.speakerWave2]
      .map((d) => shape(ink, d))
      .join(''),
  ),
  channel: small(
    40,
    22,
    [outlines.letterFrame, outlines.letterC, outlines.letterH].map((d) => shape(ink, d)).join(''),
  ),
  send: smallGlyph(32, 32, white, glyphs.export),
} as const;
