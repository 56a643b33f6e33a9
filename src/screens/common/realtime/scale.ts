import type { RealtimeSample } from '@/api/enertalk';
import { getTypeUnit, parseTypeValue } from '@/store/domain/externalService/energy/texts';

import { USAGE_WIDGET_CONSTANTS } from '../usageWidgets';

const { VALUE_TYPES } = USAGE_WIDGET_CONSTANTS;

/** Which figure of a sample is shown. */
export type Display = keyof typeof VALUE_TYPES;

const MOST_POINTS = 10;
const STEPS = 5;
/** The highest point keeps away from the top. */
const HEADROOM = 1.1;

/** The last sample; before the first one nothing is drawn. */
export const toCurrentItem = (samples: readonly RealtimeSample[]): RealtimeSample =>
  samples.at(-1) ?? { timestamp: Date.now(), activePower: 0 };

export const getLatestValues = (samples: readonly RealtimeSample[], display: Display): number[] =>
  (samples.length ? samples : [toCurrentItem(samples)])
    .slice(-MOST_POINTS)
    .map((sample) => sample[display] ?? 0);

/** From zero to a little above the largest value; a home that feeds power in reaches below zero. */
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
