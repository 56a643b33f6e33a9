import { dotMatrix, picture } from './markup';

const LETTERS = [
  '.###.####.###',
  '#....#..#...#',
  '#....#..#.###',
  '#....#..#.#..',
  '.###.####.###',
];

export const co2Plain = picture(
  95.97,
  215.63,
  `<style>.co2-plain-body{fill:#fff;stroke:#3f4040;stroke-width:.71;stroke-linecap:round;stroke-linejoin:round}.co2-plain-dots{fill:#cccbcb}</style>
<path class="co2-plain-body" d="M18 199h60l4 13.500a2 2 0 0 1-2 2.600H16a2 2 0 0 1-2-2.600z"/>
<rect class="co2-plain-body" x=".5" y=".5" width="94.97" height="200" rx="9"/>
<rect class="co2-plain-body" x="5" y="5" width="85.97" height="191" rx="6"/>
<circle class="co2-plain-body" cx="48.5" cy="24" r="2.4"/>
<path class="co2-plain-dots" d="${dotMatrix(LETTERS, { x: 16, y: 40, pitch: 5, dot: 4.2 })}"/>
<path class="co2-plain-body" d="M34 176h28M34 181h28M34 186h28"/>`,
  false,
);

/** The CO2 sensor in one colour. Black is an attribute, so that a caller's colour replaces it. */
export const co2Icon = picture(
  97,
  217,
  `<path fill="#000000" fill-rule="evenodd" d="M12 0h73a12 12 0 0 1 12 12v178a12 12 0 0 1-12 12H81v9a6 6 0 0 1-6 6H22a6 6 0 0 1-6-6v-9h-4a12 12 0 0 1-12-12V12A12 12 0 0 1 12 0zm2 11a3 3 0 0 0-3 3v174a3 3 0 0 0 3 3h69a3 3 0 0 0 3-3V14a3 3 0 0 0-3-3z${dotMatrix(
    LETTERS,
    { x: 17, y: 42, pitch: 5, dot: 4.4 },
  )}"/>`,
);
