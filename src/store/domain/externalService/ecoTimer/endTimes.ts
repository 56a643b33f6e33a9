import type { EcoTimerEnd, ExternalServiceOption } from '@/api/external';

/** What an eco timer watches: a function of the linked machine, or of one of several devices. */
export interface TimedUnit {
  functionId: string;
  deviceId?: string;
}

/** Returns when the unit's timer ends, in milliseconds, or null if none is running. */
export const toEndTime = (
  option: ExternalServiceOption,
  { functionId, deviceId }: TimedUnit,
): EcoTimerEnd => {
  const ecoTimer = option.ecoTimer ?? {};
  const end =
    deviceId === undefined ? ecoTimer[functionId] : toEnds(ecoTimer[deviceId])[functionId];
  return typeof end === 'number' ? end : null;
};

/** Returns the option with a new end for this unit, and unchanged ones for the others. */
export const withEndTime = (
  option: ExternalServiceOption,
  { functionId, deviceId }: TimedUnit,
  end: EcoTimerEnd,
): ExternalServiceOption => {
  const ecoTimer = option.ecoTimer ?? {};
  const change =
    deviceId === undefined
      ? { [functionId]: end }
      : { [deviceId]: { ...toEnds(ecoTimer[deviceId]), [functionId]: end } };
  return { ...option, ecoTimer: { ...ecoTimer, ...change } };
};

const toEnds = (ends?: NonNullable<ExternalServiceOption['ecoTimer']>[string]) =>
  typeof ends === 'object' && ends ? ends : {};
