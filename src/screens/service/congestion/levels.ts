import type { DeviceRecord } from '@/api/device';
import { t, type TextKey } from '@/translations';
import { palette } from '@/view/palette';

const LEVEL = { LEVEL_1: 1, LEVEL_2: 2, LEVEL_3: 3, LEVEL_4: 4, LEVEL_5: 5 } as const;

export type Level = (typeof LEVEL)[keyof typeof LEVEL];

/** The levels of congestion. */
export const SNIFFER = {
  LEVEL,
  COLOR: {
    1: palette.comfort,
    2: palette.caution,
    3: palette.warning,
    4: palette.sWarning,
    5: palette.alarm,
  } satisfies Record<Level, string>,
} as const;

/** The defaults for a hub without its own values. `range` has the upper bound of each level. */
export const OPTION = {
  ORVEL_3: { threshold: { sniffer: { value: 2, range: [10, 20, 30, 39, 50] } } },
} as const;

export const toRange = ({ option }: Pick<DeviceRecord, 'option'>): readonly number[] => {
  const range = option?.threshold?.sniffer?.range;
  return range?.length ? range : OPTION.ORVEL_3.threshold.sniffer.range;
};

export const toCongestionLevel = (value: number, range: readonly number[]) => {
  const index = range.findIndex((bound) => value <= bound);
  return (index < 0 ? range.length : index + 1) as Level;
};

export const toLevelName = (level: Level) => t(`CONGESTION_LEVEL_${level}` satisfies TextKey);
