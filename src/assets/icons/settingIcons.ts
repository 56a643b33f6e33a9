import { large, largeGlyph, shape, sky, slate, small, smallGlyph } from './draw';
import { glyphs } from './glyphs';

const battery = (bars: number) =>
  large(
    shape(
      slate,
      'M200 16h112a24 24 0 0 1 24 24v32h24a48 48 0 0 1 48 48v328a48 48 0 0 1-48 48H152a48 48 0 0 1-48-48V120a48 48 0 0 1 48-48h24V40a24 24 0 0 1 24-24zm-48 100v336h208V116z',
    ) +
      [368, 264, 160]
        .slice(0, bars)
        .map((y) => `<rect x="188" y="${y - 12}" width="136" height="72" rx="8" fill="${slate}"/>`)
        .join(''),
  );

export const settingIcons = {
  mapping: small(
    30,
    17,
    shape(
      sky,
      'M2 0l8 8.500L2 17l-2-2 6-6.500L0 2zM28 0l2 2-6 6.500 6 6.500-2 2-8-8.500zM11 7h3v3h-3zM16 7h3v3h-3z',
    ),
  ),
  setting: smallGlyph(25, 25, sky, glyphs.cog),
  betteryLevel1: battery(1),
  betteryLevel2: battery(2),
  betteryLevel3: battery(3),
} as const;

export const surveyIcons = {
  plain: largeGlyph(slate, glyphs.paperPlane),
  survey: largeGlyph(slate, glyphs.clipboard),
} as const;

/** The picture of the message tab; outside the registry. */
export const messageTabIcon = smallGlyph(28, 24, '#999999', glyphs.speechBubble);
