import { padding, radius } from '@/view/sizes';

import { toScale, type Inset, type Range } from './scales';

/** How far a label may stand out above the plot. */
const OVERHANG = padding.vertical.md + 2 * padding.vertical.sm;

/** A stem goes on behind its label, whose corners are round. */
export const BEHIND_LABEL = radius.default;

interface Marked {
  value: number;
  range: Range;
  /** From the time axis to the top of the plot. */
  plotHeight: number;
  contentInset?: Inset;
  /** How far the label floats from the value. */
  reach: number;
  labelHeight: number;
}

/**
 * Where the label of a marked value stands, counted from the time axis. It floats above the value;
 * near the top it stops and its stem gets shorter; where it would hide the value it hangs below.
 */
export const toMarker = ({
  value,
  range: [min, max],
  plotHeight,
  contentInset: { top = 0, bottom = 0 } = {},
  reach,
  labelHeight,
}: Marked) => {
  const toHeight = toScale([min, max], [bottom, plotHeight - top]);
  const foot = toHeight(Math.min(max, Math.max(min, value)));
  const limit = toHeight(max) + OVERHANG - labelHeight - reach;
  const above = Math.min(foot, limit) + reach;
  const below = foot - reach - labelHeight;
  return above >= foot
    ? { label: above, stem: { bottom: foot, height: above - foot + BEHIND_LABEL } }
    : { label: below, stem: { bottom: foot - reach - BEHIND_LABEL, height: reach + BEHIND_LABEL } };
};

/** A label is centred on what it marks, but is never cut nor covers the values beside the chart. */
export const keepInside = (left: number, labelWidth: number, chartWidth: number) =>
  Math.max(0, Math.min(left, chartWidth - labelWidth));
