import { ink, largeGlyph, shape, sky, slate, small, smallGlyph, smallShape, white } from './draw';
import { glyphs } from './glyphs';
import { outlines } from './outlines';
import { pointIcons } from './pointIcons';

export const waterHeaterIcons = {
  bath: smallShape(46, 48, ink, outlines.bathShower),
  floorAir: smallShape(47, 32, ink, outlines.heatedFloor),
  floor: smallShape(86, 28, sky, outlines.floorBoards),
  heating: small(
    44,
    20,
    [outlines.heatLine1, outlines.heatLine2, outlines.heatLine3].map((d) => shape(sky, d)).join(''),
  ),
  reheating: smallShape(49, 63, sky, outlines.dropInDrop),
  autoPouring: smallShape(76, 44, '#57BFE5', outlines.emptyTub),
} as const;

export const electronicIcons = { electronic: largeGlyph(slate, glyphs.bolt) } as const;

const grey = '#999999';
const label = '#959595';

const waves = [outlines.speakerWave1, outlines.speakerWave2, outlines.speakerWave3];

/** A loudspeaker as wide as its square grid, in no colour and no size of its own. */
const loudspeaker = (grid: number, waveCount: number) => {
  const scale = grid / (19 + 6 * waveCount);
  const top = (grid - 29 * scale) / 2;
  const parts = [outlines.speakerOne, ...waves.slice(0, waveCount)];
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${grid} ${grid}">` +
    `<g transform="translate(0 ${top.toFixed(2)}) scale(${scale.toFixed(3)})">` +
    `${parts.map((d) => `<path d="${d}"/>`).join('')}</g></svg>`
  );
};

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
  volumDown: loudspeaker(384, 2),
  volumUp: loudspeaker(469.333, 3),
  thermostatMode: smallGlyph(32, 23, grey, glyphs.cycle),
  thermostatFan: smallGlyph(39, 39, grey, glyphs.pinwheel),
  thermostatTemp: smallShape(9, 29, grey, outlines.slimThermometer),
  brightness: smallGlyph(16, 16, label, glyphs.sun),
  temperatureColor: smallShape(15, 15, label, outlines.threeRings),
  volum: small(
    13,
    16,
    `<g transform="translate(1.3 -2) scale(.69)">${shape(label, outlines.speakerOne)}</g>`,
  ),
  temperaturePlus: small(23, 24, stroke('M2 12h19M11.5 2.500v19')),
  temperatureMinus: small(22, 4, stroke('M2 2h18')),
} as const;

export const paypayIcons = { paypay: pointIcons.paypay } as const;

export const externalServiceIcons = {
  ...waterHeaterIcons,
  ...electronicIcons,
  ...mflIcons,
  ...paypayIcons,
} as const;
