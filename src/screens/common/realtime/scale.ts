import type { RealtimeSample } from '@/api/enertalk';
import { getTypeUnit, parseTypeValue } from '@/store/domain/externalService/energy/texts';
import { t } from '@/translations';

import { USAGE_WIDGET_CONSTANTS } from '../usageWidgets';

const { VALUE_TYPES } = USAGE_WIDGET_CONSTANTS;

/** Which figure of a sample is shown. */
export type Display = keyof typeof VALUE_TYPES;

const MOST_POINTS = 10;
const STEPS = 5;
/** Keeps the highest point below the top of the chart. */
const HEADROOM = 1.1;

/** Returns the last sample, or undefined if the meter hasn't responded yet. */
export const toCurrentItem = (samples: readonly RealtimeSample[]): RealtimeSample | undefined =>
  samples.at(-1);

/** Returns the figure with its unit, or a dash before the first sample. */
export const toCurrentValue = (sample: RealtimeSample | undefined, display: Display): string => {
  const type = VALUE_TYPES[display].valueType;
  return sample
    ? parseTypeValue({ type, value: sample[display], isFloat: true, showUnit: true })
    : t('Empty');
};

export const getRecentValues = (samples: readonly RealtimeSample[], display: Display): number[] =>
  samples.slice(-MOST_POINTS).map((sample) => sample[display] ?? 0);

/** Returns an axis that includes 0. Homes that feed power into the grid have negative values. */
export const toRealtimeScale = (values: readonly number[], display: Display) => {
  const min = Math.min(0, ...values);
  const max = HEADROOM * Math.max(0, ...values);
  const type = VALUE_TYPES[display].valueType;
  // One unit for the whole axis.
  const unit = getTypeUnit({ type, value: Math.max(-min, max) });
  const step = (max - min) / STEPS;
  const ticks = step ? Array.from({ length: STEPS + 1 }, (_, index) => min + index * step) : [];
  return {
    min,
    max,
    unit,
    ticks: ticks.map((value) => ({
      value,
      label: parseTypeValue({ type, value, unit, isFloat: true }),
    })),
  };
};
