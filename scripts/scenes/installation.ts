import * as devices from './devices';
import * as home from './home';
import { at, colour, mirrored, rect, scene, shape, stroke } from './markup';
import * as people from './people';

const { brand, white } = colour;

const houseWith = (device: string) =>
  [
    stroke('M196 82L272 22l76 60', brand, 13),
    shape('M208 176V80l64-50 64 50v96z', white),
    at(272, 112, device, 1.15),
  ].join('');

const wayArrow = (x: number) => stroke(`M${x} 0h34M${x + 22}-12l13 12-13 12`, colour.orange, 7);

function comingHome(device: string) {
  return scene(
    home.outside(),
    houseWith(device),
    at(74, 184, people.schoolChild, 1.3),
    at(51, 129, devices.sensor, 0.75),
    at(0, 132, wayArrow(126)),
    home.radioPath('M98 66q50-34 90-4'),
  );
}

/** The same way back: the child walks towards the left. */
function goingOut(device: string) {
  return scene(
    home.outside('#E9F4FA'),
    houseWith(device),
    at(74, 184, mirrored(people.schoolChild), 1.3),
    at(99, 129, devices.sensor, 0.75),
    at(300, 132, mirrored(wayArrow(126))),
  );
}

type Parent = { name: string; drawing: string };

const parents: Parent[] = [
  { name: '', drawing: devices.hub },
  { name: '_gas-alarm', drawing: devices.gasAlarm },
];

/** How a service is installed, with the device that carries it on the right. */
const withParents = Object.fromEntries(
  parents.flatMap(({ name, drawing }) => {
    const parent = at(296, 92, drawing, 1.35);
    const reach = home.radioPath('M158 62q52-26 98 18');
    return [
      [
        `image_iot_security-manual${name}`,
        scene(home.room(), at(104, 168, home.guarded(home.door)), reach, parent),
      ],
      [
        `image_iot_life-manual${name}`,
        scene(home.room(), at(104, 168, home.guarded(home.bathDoor)), reach, parent),
      ],
      [
        `image_iot_heatstroke-manual${name}`,
        scene(
          home.room(),
          at(70, 82, home.thermometer(0.85), 1.4),
          at(124, 62, devices.sensor, 1.4),
          at(110, 176, home.sofa, 0.9),
          reach,
          parent,
        ),
      ],
      [`image_iot_goout-manual-1${name}`, comingHome(drawing)],
      [`image_iot_goout-manual-2${name}`, goingOut(drawing)],
    ];
  }),
);

/** Sizes in lines, 14 high: a text would need a font on every phone. */
const oneCentimetre =
  'M0 3l4-3v14M18 6a4 4 0 1 0 0 6.5M23 14V5M23 8q3.5-5 6.5 0v6M29.5 8q3.5-5 6.5 0v6';
const halfCentimetre =
  'M4 0a4 4.5 0 0 1 4 4.500v5a4 4.5 0 0 1-8 0v-5A4 4.5 0 0 1 4 0zM13 14v0M25 0h-6l-.5 6q7-2 7.5 3.5-.5 5-8 4.500M39 6a4 4 0 1 0 0 6.500M44 14V5M44 8q3.5-5 6.5 0v6M50.5 8q3.5-5 6.5 0v6';

const size = (x: number, y: number, text: string) => at(x, y, stroke(text, colour.red, 2.8), 1.2);

/** Left the gap between the two, seen from the front; right how far they may stand apart in depth. */
const magnetPlaces = scene(
  rect(0, 0, 360, 200, 0, colour.wall),
  rect(14, 16, 160, 168, 14, white),
  rect(32, 44, 74, 74, 15, white, { line: brand, width: 4 }),
  shape('M86 71l13 10-13 10z', brand),
  rect(128, 44, 26, 74, 7, brand),
  stroke('M108 126v16M126 126v16M108 134h18', colour.red, 3),
  size(96, 153, oneCentimetre),
  rect(186, 16, 160, 168, 14, white),
  rect(202, 100, 68, 12, 2, colour.wood),
  rect(278, 86, 52, 26, 2, colour.wood),
  rect(208, 70, 56, 30, 7, white, { line: brand, width: 4 }),
  rect(290, 58, 28, 28, 6, brand),
  stroke('M270 100h4M270 86h4', colour.red, 3),
  size(232, 153, halfCentimetre),
);

export const installationScenes: Record<string, string> = {
  ...withParents,
  'image_iot_magnetic-manual': magnetPlaces,
};
