import * as devices from './devices';
import * as home from './home';
import { at, circle, colour, rect, scene, stroke } from './markup';
import * as people from './people';

const { accent, brand, edge, night, white } = colour;

const nightWindow = home.window(
  night,
  at(18, -10, home.moon) + circle(-22, -14, 1.8, white) + circle(-10, 10, 1.8, white),
);
const sunnyWindow = home.window('#BFE6F5', at(18, -10, home.sunshine));

const heat = stroke(
  'M-20 0q-6-8 0-16t0-16M0 0q-6-8 0-16t0-16M20 0q-6-8 0-16t0-16',
  colour.orange,
  4.5,
);

/** A half-open window, with arrows for the air that comes in and goes out. */
const openWindow = [
  at(96, 84, rect(-66, -54, 132, 108, 4, white, { line: edge, width: 2 })),
  at(96, 84, rect(-58, -46, 116, 92, 2, '#BFE6F5')),
  rect(38, 38, 58, 92, 2, '#E9F7FC', { line: white, width: 6 }),
  at(130, 60, home.sunshine, 0.8),
  stroke('M118 86h88M193 73l14 13-14 13', accent, 7),
  stroke('M208 116h-88M134 103l-14 13 14 13', brand, 7),
].join('');

/** The pictures at the top of the services' screens. */
export const serviceScenes = {
  image_iot_security: scene(
    home.room,
    at(72, 82, nightWindow),
    at(180, 168, home.guarded(home.door)),
    at(174, 122, home.badge(brand, home.lockSign), 1.15),
    home.radioPath('M232 60q34-14 52 2'),
    at(300, 112, devices.phone, 1.3),
  ),
  image_iot_inout: scene(
    home.outside(),
    at(268, 172, home.house, 1.15),
    at(112, 184, people.schoolChild, 1.35),
    at(88, 126, devices.sensor, 0.75),
    home.radioPath('M122 66q50-40 92-6'),
  ),
  image_iot_lifecare: scene(
    home.room,
    at(80, 168, home.guarded(home.bathDoor)),
    at(180, 172, people.grandmother, 1.15),
    at(290, 104, devices.phone, 1.3),
    home.radioPath('M122 50q66-34 136 20'),
    at(236, 126, home.badge(colour.red, home.heartSign)),
  ),
  image_iot_heatstroke: scene(
    home.room,
    at(78, 78, sunnyWindow),
    at(180, 174, home.sofa),
    at(180, 178, people.hotPerson, 1.1),
    at(278, 74, devices.sensor, 1.3),
    at(322, 96, home.thermometer(0.95), 1.4),
    at(278, 146, heat, 0.9),
  ),
  image_iot_ventilation: scene(
    home.room,
    openWindow,
    at(272, 168, home.table, 1.1),
    at(272, 89, devices.co2Sensor, 1.15),
    at(322, 176, home.plant, 0.9),
  ),
};
