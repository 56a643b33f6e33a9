import { ink, shape, small, smallGlyph, white } from './draw';
import { glyphs } from './glyphs';

export const remoconIcons = {
  light: smallGlyph(40, 43, ink, glyphs.ceilingLight),
  lightOff: smallGlyph(40, 33, white, glyphs.ceilingLight),
  aircon: smallGlyph(50, 43, ink, glyphs.acUnit),
  tv: smallGlyph(50, 42, ink, glyphs.television),
  inputSwitch: small(
    28,
    32,
    '<path fill="none" stroke="#FFFFFF" stroke-width="2" stroke-linecap="round" stroke-linejoin="round" d="M4 18V8h20M20 4l4 4-4 4M24 14v10H4M8 20l-4 4 4 4"/>',
  ),
  powerSupply: smallGlyph(28, 30, white, glyphs.power),
  upArrow: smallGlyph(25, 14, white, glyphs.chevronUp),
  downArrow: smallGlyph(25, 14, white, glyphs.chevronDown),
  volume: smallGlyph(36, 29, ink, glyphs.speakerLoud),
  channel: small(
    40,
    22,
    shape(
      ink,
      'M4 0h32a4 4 0 0 1 4 4v14a4 4 0 0 1-4 4H4a4 4 0 0 1-4-4V4a4 4 0 0 1 4-4zm0 2v18h32V2z',
    ) +
      shape(
        ink,
        'M18 9h-2.500a2.500 2.500 0 0 0-5 0v4a2.500 2.500 0 0 0 5 0H18a5 5 0 0 1-10 0V9a5 5 0 0 1 10 0z',
      ) +
      shape(ink, 'M21 5h2.500v4.700h5V5H31v12h-2.500v-4.800h-5V17H21z'),
  ),
  send: smallGlyph(32, 32, white, glyphs.externalLink),
} as const;
