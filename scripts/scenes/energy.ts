import * as devices from './devices';
import { apology, portrait } from './guide';
import { at, circle, colour, file, rect, scene, shape, stroke } from './markup';
import * as people from './people';

const { accent, brand, edge, grey, ink, wall, white } = colour;

export const energyservicePictures = {
  'corvane-tab-denkyu': file(
    34,
    29,
    shape(
      'M13.5 21v-2.500C13.5 16.5 8.5 14.5 8.5 9.500a8.5 8.5 0 0 1 17 0c0 5-5 7-5 9V21z',
      '#FFD970',
      { line: brand, width: 2 },
    ),
    stroke('M14 24.500h6M15.5 27.500h3', brand, 2),
    stroke('M4.5 4l-2-1M4 10H2M29.5 4l2-1M30 10h2', colour.orange, 2),
    shape('M18 5l-4 6h3l-1 5 4.5-6.500h-3z', brand),
  ),
  nolwe_icon: file(100, 100, rect(0, 0, 100, 100, 0, wall), portrait),
  arrow_wh_down: file(46, 46, stroke('M23 10v25M12 25l11 11 11-11', white, 5.5)),
  arrow_wh_up: file(46, 46, stroke('M23 36V11M12 21l11-11 11 11', white, 5.5)),
};

/** Bars for the usage of several days. */
const bars = (x: number, heights: number[], fill: string) =>
  heights.map((high, index) => rect(x + index * 22, 132 - high, 15, high, 3, fill)).join('');

export const appServicePictures = {
  corvieApologyPage: file(
    240,
    200,
    '<ellipse cx="120" cy="186" rx="70" ry="10" fill="#E3F2F8"/>',
    at(120, 58, apology),
  ),
  weblink: file(
    160,
    100,
    rect(8, 6, 144, 88, 10, white, { line: brand, width: 4 }),
    shape('M8 26V16A10 10 0 0 1 18 6h124a10 10 0 0 1 10 10v10z', brand),
    stroke('M20 16h0M31 16h0M42 16h0', white, 6),
    circle(46, 54, 11, accent),
    shape('M26 84a20 18 0 0 1 40 0z', accent),
    stroke('M82 46h54M82 60h54M82 74h32', edge, 7),
  ),
  mimamori_notification: scene(
    rect(0, 0, 360, 200, 0, wall),
    rect(14, 20, 178, 146, 14, white),
    bars(34, [70, 62, 74, 66], accent),
    bars(122, [26], colour.red),
    stroke('M28 92H178', ink, 3, '2 8'),
    stroke('M28 134H178', grey, 3),
    at(166, 78, shape('M0-13L14 12h-28z', colour.sun) + stroke('M0-4v6M0 7v0', ink, 3)),
    stroke('M204 96h28M222 84l12 12-12 12', brand, 6),
    at(258, 96, devices.phone, 1.15),
    at(318, 172, people.mother, 1.15),
  ),
};

const bow = 'M60 34C44 4 18 10 24 24c4 9 22 10 36 10zM60 34C76 4 102 10 96 24c-4 9-22 10-36 10z';

/** A logo, and the two parts of the gift box, whose lid can be lifted. */
export const pointPictures = {
  paypay_logo: file(
    160,
    48,
    rect(2, 2, 44, 44, 10, '#E8112D'),
    stroke('M16 36l6-25h7a7 7 0 0 1 0 14H19', white, 5.5),
    stroke(
      'M58 34V14h6a6 6 0 0 1 0 12h-6M84 34V22M84 28a6 6 0 1 1 0-.100M91 22l5 11M102 22l-7 18M110 34V14h6a6 6 0 0 1 0 12h-6M136 34V22M136 28a6 6 0 1 1 0-.100M143 22l5 11M154 22l-7 18',
      '#E8112D',
      4,
    ),
  ),
  gift_box: file(
    120,
    120,
    rect(18, 54, 84, 60, 6, colour.red),
    rect(53, 54, 14, 60, 0, colour.sun),
  ),
  gift_lid: file(
    120,
    120,
    shape(bow, colour.sun, { line: '#D99A1E', width: 3 }),
    rect(10, 34, 100, 22, 5, '#B93636'),
    rect(53, 34, 14, 22, 0, colour.sun),
  ),
};

/** The app's mark. The bolt is a hole, because the dark theme shows the mark in a single colour. */
export const mark =
  'M24.3 4.15L3.3 23.15A2.5 2.5 0 0 0 5 27.5H8.5V43A2.5 2.5 0 0 0 11 45.5H41A2.5 2.5 0 0 0 43.5 43V27.5H47A2.5 2.5 0 0 0 48.7 23.15L27.7 4.15A2.5 2.5 0 0 0 24.3 4.15zM29 18l-2 9h6L22 41l3-10h-6z';

/** The mark and the app's name, which consists of lines, like the bolt. */
const logo = [
  shape(mark, brand),
  stroke(
    'M62 9v30M72 23v9a7 7 0 0 0 14 0v-9M86 23v16M96 39V23M96 30a6 7 0 0 1 12 0v9M108 30a6 7 0 0 1 12 0v9M145 23v16M145 31a7.5 8 0 1 1 0-.100M170 9v30M170 31a7.5 8 0 1 1 0-.100M180 31h15a7.5 8 0 1 0-2.5 6M204 23l13 16M217 23l-13 16',
    brand,
    5,
  ),
].join('');

export const otherPictures = {
  app_logo: file(222, 49, logo),
  trash: file(
    30,
    30,
    stroke('M5 8h20M11.5 8V5h7v3M7.5 8l1.5 17h12l1.5-17M12.5 13v7.500M17.5 13v7.5', ink, 2.4),
  ),
  mfl_light: file(
    200,
    140,
    rect(0, 0, 200, 140, 0, wall),
    rect(0, 0, 200, 26, 0, colour.floor),
    at(
      100,
      58,
      shape('M-70-32h140v16a8 8 0 0 1-8 8H-62a8 8 0 0 1-8-8z', white, { line: edge, width: 3 }) +
        shape('M-58-8H58a58 20 0 0 1-116 0z', colour.sun),
    ),
  ),
};
