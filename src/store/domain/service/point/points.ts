import { dateTime, numberFormat } from '@/translations';

import { calcAdd, toExact } from '../../externalService/energy/summary';

/** Returns how many points are missing to a goal, or 0 once it is reached. */
export const calcRemainingPoint = ({ need = 0, have = 0 }: { need?: number; have?: number }) =>
  need - Math.min(have, need);

type Rounding = (value: number) => number;

/**
 * Formats points and gift amounts: rounded down, or with one decimal below 1. Unlike in the
 * function for energy bills, 0 has no decimal.
 */
export const parseBillForJP = (
  value: unknown,
  { roundingFunction }: { roundingFunction?: Rounding } = {},
): string | null => {
  if (typeof value !== 'number' || Number.isNaN(value)) return null;
  const isPart = Math.abs(value) < 1 && value !== 0;
  return isPart
    ? numberFormat(value).format('0,0.0', roundingFunction)
    : numberFormat(value).format('0,0', roundingFunction ?? Math.floor);
};

/** A whole number with a comma every three digits. */
export const convertCommaFormatedString = (value: number | string): string =>
  numberFormat(value).format('0,0');

/** 20240305 as 2024年03月05日. */
export const formatedDateString = (date: string): string =>
  dateTime(date, 'YYYYMMDD').format('YYYY年MM月DD日');

export const dividePoint = (point: number, by: number) => toExact(point / by);
export const subtractPoint = (point: number, less: number) => calcAdd(point, -less);
export const multiplyBill = (bill: number, times: number) => toExact(bill * times);
