import { large, largeGlyph, largeShape, shape, sky, slate, sizedGlyph, sizedShape } from './draw';
import { glyphs } from './glyphs';
import { ownShapes } from './ownShapes';

/** An upright battery, which screens rotate. The bars fill from the bottom. */
const battery = (bars: number) =>
  large(
    shape(slate, ownShapes.uprightBattery) +
      [352, 247, 142]
        .slice(0, bars)
        .map((y) => `<rect x="180" y="${y}" width="152" height="82" rx="12" fill="${slate}"/>`)
        .join(''),
  );

export const settingIcons = {
  mapping: sizedShape(30, 17, sky, ownShapes.facingChevrons),
  setting: sizedGlyph(25, 25, sky, glyphs.gear),
  betteryLevel1: battery(1),
  betteryLevel2: battery(2),
  betteryLevel3: battery(3),
} as const;

export const surveyIcons = {
  plain: largeGlyph(slate, glyphs.paperPlane),
  survey: largeShape(slate, ownShapes.threeTicks),
} as const;

/** The icon of the message tab. Not part of `svgIcons`. */
export const messageTabIcon = sizedShape(28, 24, '#999999', ownShapes.speechBubble);
