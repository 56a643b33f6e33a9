import { large, largeGlyph, largeShape, shape, sky, slate, smallGlyph, smallShape } from './draw';
import { glyphs } from './glyphs';
import { outlines } from './outlines';

/** An upright battery; screens lay it on its side. The bars fill from the bottom. */
const battery = (bars: number) =>
  large(
    shape(slate, outlines.uprightBattery) +
      [352, 247, 142]
        .slice(0, bars)
        .map((y) => `<rect x="180" y="${y}" width="152" height="82" rx="12" fill="${slate}"/>`)
        .join(''),
  );

export const settingIcons = {
  mapping: smallShape(30, 17, sky, outlines.facingChevrons),
  setting: smallGlyph(25, 25, sky, glyphs.gear),
  betteryLevel1: battery(1),
  betteryLevel2: battery(2),
  betteryLevel3: battery(3),
} as const;

export const surveyIcons = {
  plain: largeGlyph(slate, glyphs.paperPlane),
  survey: largeShape(slate, outlines.threeTicks),
} as const;

/** The picture of the message tab. It belongs to no map. */
export const messageTabIcon = smallShape(28, 24, '#999999', outlines.speechBubble);
