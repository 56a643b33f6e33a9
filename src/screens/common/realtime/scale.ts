import type { RealtimeSample } from '@/api/enertalk';
import { getTypeUnit, parseTypeValue } from '@/store/domain/externalService/energy/texts';

import { USAGE_WIDGET_CONSTANTS } from '../usageWidgets';

const { VALUE_TYPES } = USAGE_WIDGET_CONSTANTS;

/** Which figure of a sample is shown. */
export type Display = keyof typeof VALUE_TYPES;

const MOST_POINTS = 10;
const STEPS = 5;
/** Keeps the highest point below the top of the chart. */
const HEADROOM = 1.1;

/** Returns the last sample, or one with a power of 0 if there is none yet. */
export const toCurrentItem = (samples: readonly RealtimeSample[]): RealtimeSample =>
  samples.at(-1) ?? { timestamp: Date.now(), activePower: 0 };

export const getRecentValues = (samples: readonly RealtimeSample[], display: Display): number[] =>
  (samples.length ? samples : [toCurrentItem(samples)])
    .slice(-MOST_POINTS)
    .map((sample) => sample[display] ?? 0);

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
