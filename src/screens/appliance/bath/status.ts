import type { TextKey } from '@/translations';
import type { Theme } from '@/view/theme';

/** What the bath does. Without power it does nothing, whatever else is told. */
type Flags = [
  isPowerOn?: boolean,
  isAutoPouring?: boolean,
  isReHeating?: boolean,
  isKeptWarm?: boolean,
];

/** Nothing for a bath of which too little is known. */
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
