import type { TextKey } from '@/translations';
import type { Theme } from '@/view/theme';

/** What the heater reports, undefined if unknown. Without power, the other flags don't count. */
type Flags = [
  isPowerOn?: boolean,
  isAutoPouring?: boolean,
  isReHeating?: boolean,
  isKeptWarm?: boolean,
];

/** Returns the name of the bath's status, or undefined if it is unknown. */
export const toLabel = (...flags: Flags): TextKey | undefined => {
  const [isPowerOn, isAutoPouring, isReHeating, isKeptWarm] = flags;
  if (isPowerOn === false) return 'Stopped';
  if (isAutoPouring) return 'Auto pouring';
  if (isReHeating) return 'Addition heating';
  if (isKeptWarm) return 'Keeping warm';
  return flags.includes(undefined) ? undefined : 'Stopped';
};

export const isRunning = (...flags: Flags) => !['Stopped', undefined].includes(toLabel(...flags));

export const toStatusColor = (colors: Theme['colors'], ...flags: Flags) =>
  isRunning(...flags) ? colors.primary : colors.disabled;

/** The steps of the water level, the highest first. */
export const getAmountArray = (count: number) =>
  Array.from({ length: count }, (_, index) => count - index);

export const isTargetAmount = (amount: string | number, step: number) => step <= Number(amount);
