export type DayKey = 'sun' | 'mon' | 'tue' | 'wed' | 'thu' | 'fri' | 'sat';

const DAYS: readonly DayKey[] = ['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat'];

/** The server counts Sunday as 0, and also understands 7. */
export const toDays = (week?: string | null): DayKey[] =>
  (week ? week.split(',') : []).flatMap((digit) =>
    /^[0-7]$/.test(digit) ? DAYS[Number(digit) % 7]! : [],
  );

export const toWeek = (days: readonly DayKey[]): string | null =>
  days.length ? days.map((day) => DAYS.indexOf(day)).join(',') : null;

const MIDNIGHT = 2400;

const toTwoDigits = (value: number) => String(value).padStart(2, '0');

/** Returns "09:30" for 930. Numbers from 2400 on are returned as text. */
export const toClock = (time?: number | null): string | null => {
  if (time === null || time === undefined) return null;
  if (time >= MIDNIGHT) return String(time);
  return [Math.floor(time / 100), time % 100].map(toTwoDigits).join(':');
};

export const toTime = (clock: string | null): number | null =>
  clock === null ? null : parseInt(clock.replaceAll(':', ''), 10);
