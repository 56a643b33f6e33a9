import { dotMatrix, face, lines, picture } from './markup';

const screw = (x: number, y: number) =>
  face(0.5, `M${x - 3} ${y}a3 3 0 0 1 6 0 3 3 0 0 1-6 0z`) +
  lines(0.5, `M${x - 1.7} ${y}h3.400M${x} ${y - 1.7}v3.4`);

const coinCell = (x: number, y: number) =>
  face(0.5, `M${x - 18} ${y}a18 18 0 0 1 36 0 18 18 0 0 1-36 0z`) +
  lines(0.5, `M${x - 14.5} ${y}a14.5 14.5 0 0 1 29 0 14.5 14.5 0 0 1-29 0z`) +
  lines(1, `M${x - 3.5} ${y}h7M${x} ${y - 3.5}v7`) +
  face(0.5, `M${x - 4} ${y - 20}h8v5h-8z`);

/** The open back of the sensor. Dark details are drawn as lines. */
export const sensorPlain = picture(
  100,
  101,
  [
    face(
      0.5,
      'M16 .500h68a15.5 15.5 0 0 1 15.5 15.500v69a15.5 15.5 0 0 1-15.5 15.500H16A15.5 15.5 0 0 1 .5 85V16A15.5 15.5 0 0 1 16 .500z',
    ),
    lines(
      0.5,
      'M17 4h66a13 13 0 0 1 13 13v67a13 13 0 0 1-13 13H17A13 13 0 0 1 4 84V17A13 13 0 0 1 17 4z',
    ),
    coinCell(28, 32),
    coinCell(72, 32),
    face(0.5, 'M14 60h32a2 2 0 0 1 2 2v22a2 2 0 0 1-2 2H14a2 2 0 0 1-2-2V62a2 2 0 0 1 2-2z'),
    lines(0.5, 'M16.5 66h27M16.5 71h27M16.5 76h18'),
    screw(50, 10),
    screw(88, 58),
    face(0.8, 'M56 84a5.5 5.5 0 0 1 11 0 5.5 5.5 0 0 1-11 0z'),
    lines(0.5, 'M58.7 84a2.8 2.8 0 0 1 5.6 0 2.8 2.8 0 0 1-5.6 0z'),
    face(0.8, 'M79.5 79a3 3 0 0 1 6 0 3 3 0 0 1-6 0z'),
  ].join(''),
);

export const sensorIcon = picture(
  28,
  28,
  `<path fill="#444444" d="${dotMatrix(
    ['.#####.', '#######', '#######', '#######', '#######', '#######', '.#####.'],
    { x: 0, y: 0, pitch: 4.1, dot: 3.4 },
  )}"/>`,
);
