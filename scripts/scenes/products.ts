import * as devices from './devices';
import { mark } from './energy';
import { at, circle, colour, file, rect, shape, stroke } from './markup';

const { accent, brand, edge, grey, ink, white } = colour;

/** The contents of a package, in front of its open box. */
const kit = (...content: string[]) =>
  file(
    200,
    140,
    shape('M30 62h140l14-22H16z', '#C99F6B'),
    rect(30, 60, 140, 74, 5, colour.wood),
    ...content,
    stroke('M46 122h26', '#C99F6B', 5),
  );

/** Levels 0 to 4: a dot and three arcs, coloured up to the level. */
const wifi = (level: number) => {
  const at4 = ['#93A0A7', '#C8401A', '#B05600', '#0B769C', '#0B769C'][level] ?? grey;
  const paint = (step: number) => (level >= step ? at4 : '#DDE5E9');
  return file(
    48,
    40,
    circle(24, 34.5, 4, paint(1)),
    stroke('M16 26.5a11.5 11.5 0 0 1 16 0', paint(2), 5),
    stroke('M9 17.500a21 21 0 0 1 30 0', paint(3), 5),
    stroke('M4 11.5a29 29 0 0 1 40 0', paint(4), 5),
    ...(level === 0 ? [stroke('M8 36L40 4', white, 9), stroke('M8 36L40 4', '#C8401A', 4.5)] : []),
  );
};

/** The infrared controller: a low dark disc with rays to three sides. */
const controller = file(
  200,
  140,
  stroke('M40 62a76 76 0 0 1 24-34M160 62a76 76 0 0 0-24-34M86 20a76 76 0 0 1 28 0', accent, 7),
  shape('M52 92a48 40 0 0 1 96 0v16a12 12 0 0 1-12 12H64a12 12 0 0 1-12-12z', ink),
  stroke('M66 100h68', '#52616A', 4),
  circle(100, 78, 5, accent),
);

/** The icon of an app: a rounded square with its sign. */
const appIcon = (ground: string, sign: string) =>
  file(96, 96, rect(2, 2, 92, 92, 22, ground), sign);

export const productPictures: Record<string, string> = {
  product_starterkit_package: kit(
    at(66, 52, devices.hub, 1.25),
    at(130, 66, devices.sensor, 1.7),
    at(164, 66, devices.magnet, 1.7),
  ),
  product_sensor_package: kit(at(86, 60, devices.sensor, 2.3), at(136, 60, devices.magnet, 2.3)),
  product_ratoc: controller,
  ...Object.fromEntries(
    [0, 1, 2, 3, 4].map((level) => [`image_device_signal_wifi_${level}`, wifi(level)]),
  ),
  app_smart_remote: appIcon(
    ink,
    rect(34, 16, 28, 64, 9, white) +
      circle(48, 31, 6, colour.red) +
      stroke('M43 48h0M53 48h0M43 58h0M53 58h0M43 68h0M53 68h0', grey, 5),
  ),
  app_lumadex: appIcon(brand, at(17, 18, shape(mark, white), 1.2)),
};

const unit = (...body: string[]) => file(200, 140, ...body);

/** Pictures of the devices that other makers' services control. */
export const externalPictures: Record<string, string> = {
  'enertalk/externalService_enertalk_enertalk2': unit(
    rect(28, 20, 144, 100, 14, white, { line: edge, width: 3 }),
    stroke('M44 92l24-26 20 14 26-38 18 24 24-10', colour.green, 7),
    stroke('M44 106h112', grey, 4),
  ),
  'noritz/externalService_noritz_noritz': unit(
    rect(20, 24, 160, 92, 12, white, { line: edge, width: 3 }),
    rect(34, 38, 88, 50, 6, ink),
    stroke('M50 52v11h13M61 52v22M74 52h11v11H74v11h11M98 52v0', '#BFE6F5', 5),
    circle(150, 54, 14, colour.orange),
    stroke('M40 102h22M74 102h22M108 102h22M142 86h16M142 102h16', grey, 6),
  ),
  'purpose/externalService_purpose_purpose': unit(
    rect(46, 8, 108, 124, 14, white, { line: edge, width: 3 }),
    rect(60, 22, 80, 44, 6, brand),
    shape('M100 28c8 9 13 13 13 19a13 12 0 0 1-26 0c0-6 5-10 13-19z', white),
    circle(76, 88, 10, colour.red),
    circle(124, 88, 10, accent),
    stroke('M70 114h60', grey, 6),
  ),
  'mfl/externalService_mfl_mfl': unit(
    stroke('M100 6v14', grey, 8),
    shape('M22 52a78 34 0 0 1 156 0z', white, { line: edge, width: 3 }),
    shape('M38 52h124a62 20 0 0 1-124 0z', colour.sun),
    stroke('M50 92l-12 26M100 96v28M150 92l12 26', colour.sun, 7),
  ),
  'tamsen_energy/externalService_tamsen_energy_light': file(
    140,
    140,
    circle(70, 70, 66, brand),
    shape('M56 102V90c0-9-18-15-18-36a32 32 0 0 1 64 0c0 21-18 27-18 36v12z', white),
    shape('M74 34L54 62h13l-5 22 24-30H73z', colour.sun),
    stroke('M60 112h20', white, 7),
  ),
};
