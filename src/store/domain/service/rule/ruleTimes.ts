export type DayKey = 'sun' | 'mon' | 'tue' | 'wed' | 'thu' | 'fri' | 'sat';

const DAYS: readonly DayKey[] = ['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat'];

/** The platform counts Sunday as 0 and understands 7 too. */
export const toDays = (week?: string | null): DayKey[] =>
  (week ? week.split(',') : []).flatMap((digit) =>
    /^[0-7]$/.test(digit) ? DAYS[Number(digit) % 7]! : [],
  );

export const toWeek = (days: readonly DayKey[]): string | null =>
  days.length ? days.map((day) => DAYS.indexOf(day)).join(',') : null;

const MIDNIGHT = 2400;

const toTwoDigits = (value: number) => String(value).padStart(2, '0');

/** 930 is 09:30. From 2400 on a time stands for itself. */
export const toClock = (time?: number | null): string | null => {
  if (time === null || time === undefined) return null;
  if (time >= MIDNIGHT) return String(time);
  return [Math.floor(time / 100), time % 100].map(toTwoDigits).join(':');
};

export const toTime = (clock: string | null): number | null =>
  clock === null ? null : parseInt(clock.replaceAll(':', ''), 10);
