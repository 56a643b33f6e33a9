import type { AqiLevel } from '@/translations/dynamicKeys';
import { palette } from '@/view/palette';

/** The upper limit of each level in µg/m³ of PM2.5, and the level's colour. */
const aqiStatuses = [
  { status: 'GOOD', upTo: 15 },
  { status: 'MODREATE', upTo: 40 },
  { status: 'UNHEALTY_SENSITIVE', upTo: 65 },
  { status: 'UNHEALTY', upTo: 150 },
  { status: 'VERY_UNHEALTY', upTo: 250 },
  { status: 'HAZARDOUS', upTo: Infinity },
] as const;

export const toAQILevel = (value: number = 0) =>
  (aqiStatuses.findIndex(({ upTo }) => value <= upTo) + 1 || 1) as AqiLevel;

export const toAQIColor = (level: AqiLevel) => palette.AQI_COLORS[aqiStatuses[level - 1]!.status];
