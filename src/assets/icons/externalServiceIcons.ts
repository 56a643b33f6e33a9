import {
  ink,
  largeGlyph,
  shape,
  sizeless,
  sky,
  slate,
  sized,
  sizedGlyph,
  sizedShape,
  white,
} from './draw';
import { glyphs } from './glyphs';
import { ownShapes } from './ownShapes';
import { pointIcons } from './pointIcons';

export const waterHeaterIcons = {
  bath: sizedShape(46, 48, ink, ownShapes.bathShower),
  floorAir: sizedShape(47, 32, ink, ownShapes.heatedFloor),
  floor: sizedShape(86, 28, sky, ownShapes.floorBoards),
  heating: sizedShape(44, 20, sky, ownShapes.heatLines),
  reheating: sizedShape(49, 63, sky, ownShapes.dropInDrop),
  autoPouring: sizedShape(76, 44, '#57BFE5', ownShapes.emptyTub),
} as const;

export const electronicIcons = { electronic: largeGlyph(slate, glyphs.bolt) } as const;

const grey = '#999999';
const label = '#959595';

const stroke = (d: string) =>
  `<path fill="none" stroke="${white}" stroke-width="4" stroke-linecap="round" stroke-linejoin="round" d="${d}"/>`;

export const mflIcons = {
  mfl: sizedShape(57, 25, ink, ownShapes.flatLight),
  mflAudio: sized(
    158,
    97,
    shape(white, ownShapes.beams) +
      [ownShapes.beamEdges, ownShapes.lightPlate, ownShapes.notes]
        .map((d) => shape('#464646', d))
        .join(''),
  ),
  powerOff: sizedGlyph(28, 30, white, glyphs.power),
  volumDown: sizeless(384, 384, `<path d="${ownShapes.squareSpeakerTwoWaves}"/>`),
  volumUp: sizeless(469.333, 469.333, `<path d="${ownShapes.squareSpeakerThreeWaves}"/>`),
  thermostatMode: sizedGlyph(32, 23, grey, glyphs.cycle),
  thermostatFan: sizedGlyph(39, 39, grey, glyphs.pinwheel),
  thermostatTemp: sizedShape(9, 29, grey, ownShapes.slimThermometer),
  brightness: sizedGlyph(16, 16, label, glyphs.sun),
  temperatureColor: sizedShape(15, 15, label, ownShapes.threeRings),
  volum: sizedShape(13, 16, label, ownShapes.speaker),
  temperaturePlus: sized(23, 24, stroke('M2 12h19M11.5 2.5v19')),
  temperatureMinus: sized(22, 4, stroke('M2 2h18')),
} as const;

export const paypayIcons = { paypay: pointIcons.paypay } as const;

export const externalServiceIcons = {
  ...waterHeaterIcons,
  ...electronicIcons,
  ...mflIcons,
  ...paypayIcons,
} as const;
