import type { TextKey } from '@/translations';
import type { Theme } from '@/view/theme';

/** What the bath does. Without power it does nothing, whatever else is told. */
type Flags = [isPowerOn: boolean, isAutoPouring: boolean, isReHeating: boolean];

export const toLabel = (...[isPowerOn, isAutoPouring, isReHeating]: Flags): TextKey => {
  if (isPowerOn && isAutoPouring) return 'Auto pouring';
  return isPowerOn && isReHeating ? 'Addition heating' : 'Stopped';
};

export const toStatusColor = (colors: Theme['colors'], ...flags: Flags) =>
  toLabel(...flags) === 'Stopped' ? colors.disabled : colors.primary;

/** The steps of the water level, the highest first. */
export const getAmountArray = (count: number) =>
  Array.from({ length: count }, (_, index) => count - index);

export const isTargetAmount = (amount: string | number, step: number) => step <= Number(amount);
