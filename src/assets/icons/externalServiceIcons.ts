import {
  ink,
  largeGlyph,
  shape,
  sizeless,
  sky,
  slate,
  small,
  smallGlyph,
  smallShape,
  white,
} from './draw';
import { glyphs } from './glyphs';
import { outlines } from './outlines';
import { pointIcons } from './pointIcons';

export const waterHeaterIcons = {
  bath: smallShape(46, 48, ink, outlines.bathShower),
  floorAir: smallShape(47, 32, ink, outlines.heatedFloor),
  floor: smallShape(86, 28, sky, outlines.floorBoards),
  heating: smallShape(44, 20, sky, outlines.heatLines),
  reheating: smallShape(49, 63, sky, outlines.dropInDrop),
  autoPouring: smallShape(76, 44, '#57BFE5', outlines.emptyTub),
} as const;

export const electronicIcons = { electronic: largeGlyph(slate, glyphs.bolt) } as const;

const grey = '#999999';
const label = '#959595';

const stroke = (d: string) =>
  `<path fill="none" stroke="${white}" stroke-width="4" stroke-linecap="round" stroke-linejoin="round" d="${d}"/>`;

export const mflIcons = {
  mfl: smallShape(57, 25, ink, outlines.flatLight),
  mflAudio: small(
    158,
    97,
    shape(white, outlines.beams) +
      [outlines.beamEdges, outlines.lightPlate, outlines.notes]
        .map((d) => shape('#464646', d))
        .join(''),
  ),
  powerOff: smallGlyph(28, 30, white, glyphs.power),
  volumDown: sizeless(384, 384, `<path d="${outlines.squareSpeakerTwoWaves}"/>`),
  volumUp: sizeless(469.333, 469.333, `<path d="${outlines.squareSpeakerThreeWaves}"/>`),
  thermostatMode: smallGlyph(32, 23, grey, glyphs.cycle),
  thermostatFan: smallGlyph(39, 39, grey, glyphs.pinwheel),
  thermostatTemp: smallShape(9, 29, grey, outlines.slimThermometer),
  brightness: smallGlyph(16, 16, label, glyphs.sun),
  temperatureColor: smallShape(15, 15, label, outlines.threeRings),
  volum: smallShape(13, 16, label, outlines.speaker),
  temperaturePlus: small(23, 24, stroke('M2 12h19M11.5 2.5v19')),
  temperatureMinus: small(22, 4, stroke('M2 2h18')),
} as const;

export const paypayIcons = { paypay: pointIcons.paypay } as const;

export const externalServiceIcons = {
  ...waterHeaterIcons,
  ...electronicIcons,
  ...mflIcons,
  ...paypayIcons,
} as const;
