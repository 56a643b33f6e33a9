import { ink, largeGlyph, red, shape, slate, small, smallGlyph } from './draw';
import { glyphs } from './glyphs';

export const ruleIcons = {
  ruleDefault: largeGlyph(slate, glyphs.houseSearch),
  security: smallGlyph(35, 44, ink, glyphs.lock),
  homing: smallGlyph(40, 44, ink, glyphs.house),
  goout: smallGlyph(44, 44, ink, glyphs.backpack),
  life: smallGlyph(38, 44, ink, glyphs.houseHeart),
  heatstroke: smallGlyph(43, 43, ink, glyphs.sunThermometer),
  heatshock: smallGlyph(46, 44, ink, glyphs.heart),
  valuables: smallGlyph(48, 44, ink, glyphs.wallet),
} as const;

export const peopleIcons = {
  people: small(
    13,
    28,
    shape('#B5B5B5', 'M6.500 0a3.500 3.500 0 1 1 0 7 3.500 3.500 0 0 1 0-7z') +
      shape(
        '#B6B6B6',
        'M4 8h5a4 4 0 0 1 4 4v6a2 2 0 0 1-2.500 1.900V26a2 2 0 0 1-2 2h-4a2 2 0 0 1-2-2v-6.100A2 2 0 0 1 0 18v-6a4 4 0 0 1 4-4z',
      ),
  ),
} as const;

/** An almost empty battery and a worn-out alarm: rules of their own, outside the registry. */
export const batteryRuleIcon = small(
  1280,
  1480,
  shape(
    red,
    'M160 440h840a80 80 0 0 1 80 80v100h60a60 60 0 0 1 60 60v120a60 60 0 0 1-60 60h-60v100a80 80 0 0 1-80 80H160a80 80 0 0 1-80-80V520a80 80 0 0 1 80-80zm20 100v400h800V540z',
  ) + shape(red, 'M240 600h140v280H240z'),
);
export const expireRuleIcon = small(
  87,
  142,
  '<rect x="1.500" y="1.500" width="84" height="139" rx="10" fill="#FFFFFF" stroke="#000000" stroke-width="3"/>',
);
