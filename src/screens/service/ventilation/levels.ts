import type { TextKey } from '@/translations';
import { palette } from '@/view/palette';

const LEVEL = { EXCELLENT: 1, GOOD: 2, FAIR: 3, MEDIOCRE: 4, BAD: 5 } as const;

type Level = (typeof LEVEL)[keyof typeof LEVEL];

/** The CO2 concentration in ppm, in five levels of the same height. */
export const VENTILATION = {
  LEVEL,
  VALUE: { MIN: 0, MAX: 2500 },
  COLOR: {
    1: palette.caution,
    2: palette.caution,
    3: palette.sWarning,
    4: palette.alarm,
    5: palette.risk,
  } satisfies Record<Level, string>,
  LABEL: {
    1: 'VENTILATION_STATUS_GOOD',
    2: 'VENTILATION_STATUS_GOOD',
    3: 'VENTILATION_STATUS_FAIR',
    4: 'VENTILATION_STATUS_MEDIOCRE',
    5: 'VENTILATION_STATUS_BAD',
  } satisfies Record<Level, TextKey>,
} as const;

const HEIGHT = VENTILATION.VALUE.MAX / LEVEL.BAD;

export const ventilationBands = Object.values(LEVEL).map((level) => ({
  top: level * HEIGHT,
  color: VENTILATION.COLOR[level],
}));

export const toVentilationColor = (value: number) =>
  VENTILATION.COLOR[Math.min(LEVEL.BAD, Math.floor(value / HEIGHT) + 1) as Level];
