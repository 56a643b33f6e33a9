import * as devices from './devices';
import * as home from './home';
import { at, circle, colour, mirrored, rect, scene, shape, stroke } from './markup';
import * as people from './people';

const { accent, brand, edge, grey, ink, wall, white } = colour;

const CROWDED = '#F5BD4F';
/** The colours of the five levels of congestion, from low to high. */
const LEVELS = ['#6DB98A', '#B9C45A', CROWDED, '#E8833A', '#D64545'];

/** A head and shoulders, 22 wide. */
const figure = (fill: string) =>
  circle(0, -20, 7, fill) + shape('M-11 0v-2a11 11 0 0 1 22 0v2z', fill);

const crowdBars = LEVELS.map((fill, level) =>
  at(
    22 + level * 66,
    0,
    [
      rect(0, 30, 56, 140, 10, white),
      ...LEVELS.map((_, row) =>
        at(28, 164 - row * 26, figure(row <= level ? fill : '#DDE5E9'), 0.78),
      ),
    ].join(''),
  ),
).join('');

const dayGraph = [
  rect(20, 20, 320, 160, 14, white),
  `<g opacity=".25">${LEVELS.map((fill, level) => rect(36, 140 - level * 24, 288, 24, 0, fill)).join('')}</g>`,
  stroke('M36 152q30-6 50-24t42-30 40 22 36-18 38-44 32 30 50 56', brand, 6),
  stroke('M36 164H324', grey, 3),
].join('');

const homeCard = [
  rect(90, 12, 180, 176, 18, white, { line: CROWDED, width: 5 }),
  stroke('M142 40h76', ink, 7),
  ...LEVELS.map((_, level) =>
    at(118 + level * 31, 112, figure(level < 3 ? CROWDED : '#DDE5E9'), 1.05 + level * 0.07),
  ),
  stroke('M150 150h60', CROWDED, 9),
].join('');

/** The hub counts the phones around it. */
const crowd = [
  rect(0, 0, 360, 200, 0, wall),
  '<ellipse cx="180" cy="118" rx="168" ry="72" fill="#C9E4EF"/>',
  '<ellipse cx="180" cy="118" rx="104" ry="44" fill="#E3F2F8"/>',
  at(180, 104, devices.cellularHub, 1.3),
  ...[
    [62, 122],
    [112, 178],
    [252, 178],
    [300, 122],
  ].map(
    ([x = 0, y = 0]) =>
      at(x, y, figure(brand), 1.7) +
      at(x + 24, y - 14, rect(-6, -11, 12, 22, 3, white, { line: ink, width: 2 })),
  ),
  home.radioPath('M100 96q26-14 46-8M262 96q-26-14-46-8'),
].join('');

/** A mite, for warm and damp conditions. */
const mite = [
  stroke('M-6-6l-6-5M0-7v-6M6-6l6-5M-6 6l-6 5M0 7v6M6 6l6 5', white, 2.8),
  '<ellipse rx="11" ry="8" fill="#FFFFFF"/>',
  circle(-4, -1, 1.6, '#DE7A6C') + circle(4, -1, 1.6, '#DE7A6C'),
].join('');

/**
 * Temperature from left to right, humidity from bottom to top. Mould grows in the upper right
 * corner.
 */
const comfortField = [
  rect(0, 0, 360, 200, 0, wall),
  rect(64, 14, 276, 150, 8, white),
  shape('M64 164V22a8 8 0 0 1 8-8h268v150z', '#BFE6F5'),
  shape('M190 14h142a8 8 0 0 1 8 8v100H236q-46 0-46-46z', '#F0B08A'),
  shape('M250 14h82a8 8 0 0 1 8 8v58h-66q-24 0-24-24z', '#DE7A6C'),
  rect(116, 82, 96, 56, 14, '#8CCBA3'),
  stroke('M150 110l11 11 20-22', white, 7),
  at(276, 44, mite, 1.1),
  at(312, 56, mite, 0.9),
  stroke('M64 14V164H340', ink, 3),
  at(32, 86, shape('M0-22C9-9 15-2 15 6a15 15 0 0 1-30 0C-15-2-9-9 0-22z', accent)),
  at(202, 182, home.thermometer(0.7), 0.56, 90),
].join('');

const kitchen = [
  home.room,
  rect(20, 112, 150, 56, 4, white, { line: edge, width: 2 }),
  rect(14, 104, 162, 10, 3, colour.wood),
  rect(52, 96, 64, 8, 3, ink),
  shape('M60 92V68h48v24a4 4 0 0 1-4 4H64a4 4 0 0 1-4-4z', brand),
  stroke('M52 74h6M110 74h6M64 64h40', ink, 5),
  stroke('M74 50q-5-6 0-12M94 50q-5-6 0-12', accent, 4),
  at(270, 92, devices.gasAlarm, 2.1),
].join('');

export const measuringScenes = {
  image_iot_ventilation_tutorial: scene(
    home.room,
    at(88, 168, home.table),
    at(88, 93, devices.co2Sensor, 1.2),
    home.radioPath('M124 76q20-12 40-4'),
    at(190, 90, devices.cellularHub, 1.2),
    home.radioPath('M222 76q20-12 40-4'),
    at(292, 96, devices.phone, 1.4),
  ),
  image_iot_ventilation_matrix: scene(comfortField),
  image_iot_orvel3: scene(
    home.room,
    at(70, 176, home.plant),
    at(180, 92, devices.cellularHub, 2),
    at(240, 92, devices.waves, 1.5),
    at(120, 92, mirrored(devices.waves), 1.5),
  ),
  image_iot_congestion_tutorial: scene(crowd),
  image_iot_congestion_tutorial_level: scene(rect(0, 0, 360, 200, 0, wall), crowdBars),
  image_iot_congestion_tutorial_graph: scene(rect(0, 0, 360, 200, 0, wall), dayGraph),
  image_iot_congestion_tutorial_card: scene(rect(0, 0, 360, 200, 0, wall), homeCard),
  image_iot_gasalarm: scene(kitchen),
  family: scene(
    home.outside(),
    at(180, 170, home.house, 1.2),
    at(100, 190, people.father, 1.1),
    at(254, 190, people.mother, 1.05),
    at(180, 194, people.schoolChild, 1.05),
  ),
};
