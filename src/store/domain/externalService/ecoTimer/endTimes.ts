import type { EcoTimerEnd, ExternalServiceOption } from '@/api/external';

/** What an eco timer watches: a function of the linked machine, or of one of several devices. */
export interface TimedUnit {
  functionId: string;
  deviceId?: string;
}

/** The moment at which the unit's timer ends. Without one none runs. */
export const toEndTime = (
  option: ExternalServiceOption,
  { functionId, deviceId }: TimedUnit,
): EcoTimerEnd => {
  const ecoTimer = option.ecoTimer ?? {};
  const end =
    deviceId === undefined ? ecoTimer[functionId] : toEnds(ecoTimer[deviceId])[functionId];
  return typeof end === 'number' ? end : null;
};

/** The option with another end for this unit. What it says of others stays. */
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
