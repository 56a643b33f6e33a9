import { ink, largeGlyph, sky, slate, small, smallGlyph, white } from './draw';
import { glyphs } from './glyphs';
import { pointIcons } from './pointIcons';

export const waterHeaterIcons = {
  bath: smallGlyph(46, 48, ink, glyphs.bath),
  floorAir: smallGlyph(47, 32, ink, glyphs.waves),
  floor: smallGlyph(86, 28, sky, glyphs.menu),
  heating: smallGlyph(44, 20, sky, glyphs.waves),
  reheating: smallGlyph(49, 63, sky, glyphs.dropOutline),
  autoPouring: smallGlyph(76, 44, '#57BFE5', glyphs.bath),
} as const;

export const electronicIcons = { electronic: largeGlyph(slate, glyphs.bolt) } as const;

const grey = '#999999';
const label = '#959595';
const stroke = (d: string) =>
  `<path fill="none" stroke="#FFFFFF" stroke-width="4" stroke-linecap="round" stroke-linejoin="round" d="${d}"/>`;

export const mflIcons = {
  mfl: smallGlyph(57, 25, ink, glyphs.ceilingLight),
  mflAudio: smallGlyph(158, 97, '#464646', glyphs.ceilingLight),
  powerOff: smallGlyph(28, 30, white, glyphs.power),
  volumDown: smallGlyph(384, 384, '#000000', glyphs.speakerMedium),
  volumUp: smallGlyph(469.333, 469.333, '#000000', glyphs.speakerLoud),
  thermostatMode: smallGlyph(32, 23, grey, glyphs.cycle),
  thermostatFan: smallGlyph(39, 39, grey, glyphs.fan),
  thermostatTemp: smallGlyph(9, 29, grey, glyphs.thermometer),
  brightness: smallGlyph(16, 16, label, glyphs.sun),
  temperatureColor: smallGlyph(15, 15, label, glyphs.scatter),
  volum: smallGlyph(13, 16, label, glyphs.speaker),
  temperaturePlus: small(23, 24, stroke('M2 12h19M11.500 2.500v19')),
  temperatureMinus: small(22, 4, stroke('M2 2h18')),
} as const;

export const paypayIcons = { paypay: pointIcons.paypay } as const;

export const externalServiceIcons = {
  ...waterHeaterIcons,
  ...electronicIcons,
  ...mflIcons,
  ...paypayIcons,
} as const;
