import { ink, largeShape, red, shape, sizeless, slate, small, smallShape } from './draw';
import { outlines } from './outlines';

export const ruleIcons = {
  ruleDefault: largeShape(slate, outlines.houseSearch),
  security: smallShape(35, 44, ink, outlines.padlock),
  homing: smallShape(40, 44, ink, outlines.houseDoorWindow),
  goout: smallShape(44, 44, ink, outlines.satchel),
  life: smallShape(38, 44, ink, outlines.houseDayNight),
  heatstroke: smallShape(43, 43, ink, outlines.sunOverHaze),
  heatshock: smallShape(46, 44, ink, outlines.heartThermometer),
  valuables: smallShape(48, 44, ink, outlines.wallet),
} as const;

export const peopleIcons = {
  people: small(13, 28, shape('#B5B5B5', outlines.person) + shape('#B6B6B6', outlines.personBody)),
} as const;

/** Rules about the sensors themselves. They belong to no map. */
export const batteryRuleIcon = smallShape(1280, 1480, red, outlines.lowBattery);

/** The grille and the slot are cut out, so that they show in any colour. */
export const expireRuleIcon = sizeless(
  87,
  142,
  `<path fill="#FFFFFF" stroke="#000000" stroke-width="1.6" stroke-linejoin="round" fill-rule="evenodd" d="${outlines.wallAlarm}"/>`,
);
