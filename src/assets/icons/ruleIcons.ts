import { ink, largeShape, red, shape, sizeless, slate, sized, sizedShape } from './draw';
import { ownShapes } from './ownShapes';

export const ruleIcons = {
  ruleDefault: largeShape(slate, ownShapes.houseSearch),
  security: sizedShape(35, 44, ink, ownShapes.padlock),
  homing: sizedShape(40, 44, ink, ownShapes.houseDoorWindow),
  goout: sizedShape(44, 44, ink, ownShapes.satchel),
  life: sizedShape(38, 44, ink, ownShapes.houseDayNight),
  heatstroke: sizedShape(43, 43, ink, ownShapes.sunOverHaze),
  heatshock: sizedShape(46, 44, ink, ownShapes.heartThermometer),
  valuables: sizedShape(48, 44, ink, ownShapes.wallet),
} as const;

export const peopleIcons = {
  people: sized(
    13,
    28,
    shape('#B5B5B5', ownShapes.person) + shape('#B6B6B6', ownShapes.personBody),
  ),
} as const;

/** The icon of the service that checks batteries. Not part of `svgIcons`. */
export const batteryRuleIcon = sizedShape(1280, 1480, red, ownShapes.lowBattery);

/** A wall alarm. Its grille and slot are cut out, so that they show in any colour. */
export const expireRuleIcon = sizeless(
  87,
  142,
  `<path fill="#FFFFFF" stroke="#000000" stroke-width="1.6" stroke-linejoin="round" fill-rule="evenodd" d="${ownShapes.wallAlarm}"/>`,
);
