import { t } from '@/translations';

/** In the place of a state or a figure that a machine hasn't told yet. */
export const UNKNOWN = '－';

/** Whether a machine has told that something is on. Nothing for what it hasn't told. */
export const isReportedOn = (told: string | undefined, on: string) =>
  told ? told === on : undefined;

/** As the machine would tell it. */
export const toFlag = (isOn: boolean | undefined, on: string, off: string) => {
  if (isOn === undefined) return undefined;
  return isOn ? on : off;
};

export const toWhetherOn = (isOn?: boolean) =>
  isOn === undefined ? UNKNOWN : t(isOn ? 'Operating' : 'Stopped');
