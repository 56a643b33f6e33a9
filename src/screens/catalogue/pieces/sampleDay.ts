const HALF_HOUR = 1800;

export interface Slot {
  timestamp: number;
  temperature: number | null;
  humidity: number | null;
}

/** A winter's day in a living room, measured each half hour. */
export const toSampleDay = (isKnown: (hour: number) => boolean = () => true): Slot[] =>
  Array.from({ length: 48 }, (_, index) => {
    const hour = index / 2;
    const warmth = Math.sin(((hour - 9) / 24) * 2 * Math.PI) + 0.2 * Math.sin(hour * 0.9);
    return {
      timestamp: index * HALF_HOUR,
      temperature: isKnown(hour) ? Math.round((17 + 5 * warmth) * 10) / 10 : null,
      humidity: isKnown(hour) ? Math.round(48 - 14 * warmth) : null,
    };
  });

/** Each half hour from midnight to midnight. */
export const dayAxis = Array.from({ length: 49 }, (_, index) => index * HALF_HOUR);

export const toTime = (hour: number) => hour * 2 * HALF_HOUR;
