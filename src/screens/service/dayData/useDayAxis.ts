import { useIsLargePrint } from '@/view/useFontScale';

const DAY = 24;

/** The time axis of a day's chart with equally spaced points, from midnight to midnight. */
export const useDayAxis = (placesPerHour: number) => {
  const step = useIsLargePrint() ? 12 : 6;
  return {
    xRange: [0, DAY * placesPerHour] as const,
    xAxisData: [0, 6, 12, 18, DAY].map((hour) => hour * placesPerHour),
    xAxisFormatLabel: (place: number) => {
      const hour = place / placesPerHour;
      return hour % step ? null : `${hour}:00`;
    },
  };
};
