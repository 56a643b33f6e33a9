import type { WbgtLevel } from '@/translations/dynamicKeys';

const HOTTEST = 40;
const DRIEST = 20;
const HUMIDITY_STEP = 5;
const BEYOND = 100;

/** The wet-bulb globe temperature in ℃: a row per degree, a column per 5 % humidity from 20 %. */
const wbgtMatrix = [
  [29, 30, 31, 32, 33, 34, 35, 35, 36, 37, 38, 39, 40, 41, 42, 43, 44], // 40 ℃
  [28, 29, 30, 31, 32, 33, 34, 35, 35, 36, 37, 38, 39, 40, 41, 42, 43], // 39 ℃
  [28, 28, 29, 30, 31, 32, 33, 34, 35, 35, 36, 37, 38, 39, 40, 41, 42], // 38 ℃
  [27, 28, 29, 29, 30, 31, 32, 33, 34, 35, 35, 36, 37, 38, 39, 40, 41], // 37 ℃
  [26, 27, 28, 29, 29, 30, 31, 32, 33, 34, 34, 35, 36, 37, 38, 39, 39], // 36 ℃
  [25, 26, 27, 28, 29, 29, 30, 31, 32, 33, 33, 34, 35, 36, 37, 38, 38], // 35 ℃
  [25, 25, 26, 27, 28, 29, 29, 30, 31, 32, 33, 33, 34, 35, 36, 37, 37], // 34 ℃
  [24, 25, 25, 26, 27, 28, 28, 29, 30, 31, 32, 32, 33, 34, 35, 35, 36], // 33 ℃
  [23, 24, 25, 25, 26, 27, 28, 28, 29, 30, 31, 31, 32, 33, 34, 34, 35], // 32 ℃
  [22, 23, 24, 24, 25, 26, 27, 27, 28, 29, 30, 30, 31, 32, 33, 33, 34], // 31 ℃
  [21, 22, 23, 24, 24, 25, 26, 27, 27, 28, 29, 29, 30, 31, 32, 32, 33], // 30 ℃
  [21, 21, 22, 23, 24, 24, 25, 26, 26, 27, 28, 29, 29, 30, 31, 31, 32], // 29 ℃
  [20, 21, 21, 22, 23, 23, 24, 25, 25, 26, 27, 28, 28, 29, 30, 30, 31], // 28 ℃
  [19, 20, 21, 21, 22, 23, 23, 24, 25, 25, 26, 27, 27, 28, 29, 29, 30], // 27 ℃
  [18, 19, 20, 20, 21, 22, 22, 23, 24, 24, 25, 26, 26, 27, 28, 28, 29], // 26 ℃
  [18, 18, 19, 20, 20, 21, 22, 22, 23, 23, 24, 25, 25, 26, 27, 27, 28], // 25 ℃
  [17, 18, 18, 19, 19, 20, 21, 21, 22, 22, 23, 24, 24, 25, 26, 26, 27], // 24 ℃
  [16, 17, 17, 18, 19, 19, 20, 20, 21, 22, 22, 23, 23, 24, 25, 25, 26], // 23 ℃
  [15, 16, 17, 17, 18, 18, 19, 19, 20, 21, 21, 22, 22, 23, 24, 24, 25], // 22 ℃
  [15, 15, 16, 16, 17, 17, 18, 19, 19, 20, 20, 21, 21, 22, 23, 23, 24], // 21 ℃
];

/** Estimates the outdoor WBGT in ℃: 0 below 21 ℃ or without a reading, and 100 from 41 ℃. */
export const toWBGTMatrixValue = (temperature?: number | null, humidity?: number | null) => {
  if (!temperature || !humidity) return 0;
  const row = HOTTEST - Math.floor(temperature);
  if (row < 0) return BEYOND;
  const columns = wbgtMatrix[row] ?? [];
  const column = Math.floor((Math.floor(humidity) - DRIEST) / HUMIDITY_STEP);
  return columns[Math.min(Math.max(column, 0), columns.length - 1)] ?? 0;
};

const THRESHOLDS = [15, 25, 28, 31];

export const toWBGTLevel = (value: number) =>
  THRESHOLDS.filter((threshold) => value >= threshold).length as WbgtLevel;
